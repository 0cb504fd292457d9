/// <summary>Lists the last decisions that chance took in a match. The list doesn't exist yet.</summary>
public static partial class UIStatisticInfo
{
    public static void Text(string key, string value)
    {
    }
}
