/// <summary>Lists the last decisions that chance took in a match.</summary>
[StandIn("The decisions of chance are not listed.")]
public static partial class UIStatisticInfo
{
    public static void Text(string key, string value)
    {
    }
}
