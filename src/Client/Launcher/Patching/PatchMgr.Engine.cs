namespace Zanra.Engine;

public sealed partial class PatchMgr
{
    /// <summary>The engine's version; -1 in a development build.</summary>
    [StandIn("every build is a development build")]
    public int EngineVersion => -1;
}
