/// <summary>Assets that lie in the bundle of another one.</summary>
public static class AssetBundleCombine
{
    private const string AngelWing = "assets/zanrainshare/resources/acc/acc_angel_wing.prefab";

    /// <summary>From an asset's lower-case path to the path whose bundle holds it.</summary>
    public static readonly Dictionary<string, string> CombineMap = new(StringComparer.Ordinal)
    {
        [AngelWing] = AngelWing,
        ["assets/zanrainshare/chest/material/acc_angel_wing.mat"] = AngelWing,
        ["assets/zanrainshare/chest/material/acc_angel_wing_256.png"] = AngelWing,
        ["assets/zanrainshare/chest/mesh/acc_angel_wing.fbx"] = AngelWing,
        ["assets/zanrainshare/chest/mesh/fx_angel_wing_mesh.fbx"] = AngelWing,
    };
}
