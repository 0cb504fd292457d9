/// <summary>The names of the facade's messages.</summary>
public static class NotiConst
{
    public const string START_UP = "StartUp";
}
