/// <summary>The effects of characters outside a match.</summary>
[StandIn("Characters have no effects outside a match.")]
public sealed partial class KoOutModleLoader
{
    public KoOutModleLoader()
    {
        Log.WarnOnce("KoOutModleLoader reads nothing yet.");
    }
}
