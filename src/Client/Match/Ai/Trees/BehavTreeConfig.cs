using Tables;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The tuning of the players whom trees steer, by mode, stage, character and side.</summary>
public sealed class BehavTreeConfig
{
    public const string EasyTree = "Zanra_BT_Character_MONMeasy";
    public const string NormalTree = "Zanra_BT_Character_MONMnormal";
    public const string HardTree = "Zanra_BT_Character_MONMhard";

    /// <summary>The special moves that a tree can start.</summary>
    private static readonly ID[] s_specialMoves =
    [
        ID.SkyHookShot, ID.BackstepJumpShot, ID.DriveinFakeJumpShot, ID.StealAndCatch, ID.DivingSmash,
        ID.VimorDoubleClutch,
        ID.ThreePointFreeThrow, ID.BackRollTurn, ID.VimorWelcomeToVimorCity, ID.VimorManualThreepointshot,
        ID.VimorWizSpecialDunk, ID.VimorDreamShakelayup, ID.OverdribbleAndDunk, ID.PowerRebound, ID.PowerBoxout,
        ID.VimorForceAlleyoopDunk, ID.VimorVolleyballBlocking, ID.VimorTabDunk, ID.VimorSpinMove,
        ID.VimorInterceptCatch,
        ID.VimorNewbieDrivein, ID.BackstepFastFadeaway, ID.VimorChargeShot,
    ];

    private static BehavTreeConfig? instance_;

    private readonly OrderedDictionary<string, BehavTreeConfigItem> configItems = [];
    private readonly Dictionary<int, AIVimorInfo> vimorInfos = [];
    private bool isLoaded;

    private BehavTreeConfig() => LoadAIDatas();

    public static BehavTreeConfig instance => instance_ ??= new BehavTreeConfig();

    /// <summary>
    /// The row of a character, else that for any character, else the mode's first, else an empty one.
    /// </summary>
    public BehavTreeConfigItem GetAIData(string mode, int sceneID, int charID, int user_ai)
        => configItems.TryGetValue(Key(mode, sceneID, charID, user_ai), out BehavTreeConfigItem row)
            || configItems.TryGetValue(Key(mode, sceneID, 0, user_ai), out row)
            || configItems.TryGetValue(mode, out row)
                ? row
                : default;

    /// <summary>The first row of a mode and a side with this tree, else with the hard one, else an empty one.</summary>
    public BehavTreeConfigItem GetAIDataByBehavTreeFile(string mode, string behavTreeFile, int user_ai)
    {
        BehavTreeConfigItem row = FirstWith(behavTreeFile);
        return row.gameMode is null ? FirstWith(HardTree) : row;

        BehavTreeConfigItem FirstWith(string tree)
            => configItems.Values.FirstOrDefault(
                item => item.gameMode == mode && item.BehavTreeFile == tree && item.user_ai == user_ai);
    }

    /// <summary>The special move of a character, by his id in the character table.</summary>
    public ID GetVimorByModelIndex(int modelIndex)
        => vimorInfos.TryGetValue(modelIndex, out AIVimorInfo info) && Enum.TryParse(info.vimorName, out ID move)
            && Array.IndexOf(s_specialMoves, move) >= 0
                ? move
                : ID.None;

    /// <summary>By how many metres that move leads away from the ring before the ball flies.</summary>
    public float GetVimorLeap(int modelIndex) => vimorInfos.GetValueOrDefault(modelIndex).leapsBack;

    public void ParseAIBehavTree(CsvReader reader)
    {
        configItems.Clear();
        foreach (CsvReader cells in AITables.Rows(reader, BehavTreeConfigItem.Columns))
        {
            BehavTreeConfigItem row = new(cells);
            string mode = row.gameMode ?? "";
            configItems.TryAdd(mode, row);
            configItems.TryAdd(Key(mode, row.SceneIndex, row.CharID, row.user_ai), row);
        }
    }

    public void ParseAIVimor(CsvReader reader)
    {
        vimorInfos.Clear();
        foreach (CsvReader cells in AITables.Rows(reader, 3))
        {
            int id = AIManager.string2int(cells[0].ToString());
            vimorInfos.TryAdd(id, new AIVimorInfo(
                id, cells[2].ToString(), cells.Count > 3 ? AIManager.string2float(cells[3].ToString()) : 0));
        }
    }

    private static string Key(string mode, int scene, int character, int side) => $"{mode}_{scene}_{character}_{side}";

    private void LoadAIDatas()
    {
        if (!isLoaded)
        {
            LoadBehavTreeConfigData();
            LoadAIVimorInfos();
            isLoaded = true;
        }
    }

    private void LoadBehavTreeConfigData() => ParseAIBehavTree(new CsvReader(AITables.Text("AI_BehavTree.csv")));

    private void LoadAIVimorInfos() => ParseAIVimor(new CsvReader(AITables.Text("AIVimor.csv")));
}
