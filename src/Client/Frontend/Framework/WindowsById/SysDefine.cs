/// <summary>The templates of the windows that are shown by their id.</summary>
public static class SysDefine
{
    public const string UI_PREFAB_PATH = "Prefabs/UIPrefabs/";

    public static readonly Dictionary<EUIID, string> PathDic = new()
    {
        [EUIID.GameMode] = UI_PREFAB_PATH + "GameModeWindow",
        [EUIID.RewardsWindow] = UI_PREFAB_PATH + "RewardsWindow",
        [EUIID.WeakNetWindow] = UI_PREFAB_PATH + "WeakNetWindow",
    };
}
