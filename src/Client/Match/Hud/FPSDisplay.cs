/// <summary>Shows how many frames a second there are.</summary>
public static partial class FPSDisplay
{
    public static void ShowFakeFPS()
    {
    }

    public static void ShowRealFPS()
    {
    }
}
