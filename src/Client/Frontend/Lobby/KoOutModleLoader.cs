/// <summary>The effects of characters outside a match. Nothing reads them yet.</summary>
public sealed partial class KoOutModleLoader
{
    /// <summary>Reads them.</summary>
    public KoOutModleLoader()
    {
        Log.WarnOnce("KoOutModleLoader reads nothing yet.");
    }
}
