/// <summary>Short names of picture bundles.</summary>
public static class SpriteBundleConst
{
    /// <summary>
    /// Constants are compiled into the assemblies that use them, so after a value changes, those
    /// must be built again to see it.
    /// </summary>
    public const string characterIcon = "portraits";
    public const string newcharacterIcon = "newportraits";
    public const string rookiemode = "rookiemode";
    public const string vimorskill = "vimorskill";
    public const string vimorstyle = "vimorstyle";
    public const string skill = "skill";
    public const string txtData = "textdata";
    public const string tableData = "table";
}
