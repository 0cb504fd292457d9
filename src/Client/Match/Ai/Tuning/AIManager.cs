using System.Globalization;
using Sideline;
using Tables;
using Category = Zanra.AICoreData.AIEvaluator;

namespace Zanra;

/// <summary>
/// Holds the tuning of the goal-driven players of a match, and tells all brains when the game state changes.
/// </summary>
public sealed class AIManager : Singleton<AIManager>
{
    private const string DefaultRecord = "aiCoreDataDefault";

    /// <summary>Whose weight stands in which column of <c>aiattribute.csv</c>, from the second on.</summary>
    private static readonly Category?[] s_columns =
    [
        Category.Screen, Category.Steal, Category.Block, Category.ThreePtsShoot, Category.ShootFake, Category.BoxOut,
        Category.DefFaceUp, Category.DefStance, null, Category.Dodge, Category.Dribble, Category.ThreeLineMoving,
        Category.Mark, Category.Rebound, Category.MiddleShot, Category.InsideShot, Category.NoMark, Category.HelpTeam,
        Category.Idle, Category.InsideDunk, Category.KeepArea, Category.Layup, Category.Pickup, Category.PostUp,
        Category.PassRequest, Category.Pass,
    ];

    private readonly OrderedDictionary<string, AICoreData> aiCoreDatas = [];

    /// <summary>By model, and under 0 for everybody else. All players of one model share their record.</summary>
    private readonly Dictionary<int, AICoreData> aiCharacterCoreDatas = [];

    private readonly Dictionary<Type, List<Type>> aiSubGoals = [];

    /// <summary>A whole number, or 0 for a text that is none.</summary>
    public static int string2int(string str)
        => int.TryParse(str, CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <summary>A number, or 0 for a text that is none.</summary>
    public static float string2float(string str)
        => float.TryParse(str, CultureInfo.InvariantCulture, out float value) ? value : 0;

    /// <summary>The record of a model; the difficulty changes nothing.</summary>
    public AICoreData GetAICoreData(int charId, int difficulty)
        => aiCharacterCoreDatas.GetValueOrDefault(charId) ?? aiCharacterCoreDatas[0];

    /// <summary>The default record, whatever is asked for.</summary>
    public AICoreData? GetAICoreData(Character.GamePosition gamePosition, int difficulty)
        => aiCoreDatas.GetValueOrDefault(DefaultRecord) ?? aiCoreDatas.Values.LastOrDefault();

    /// <summary>The plan of a class of goals, whose last entry runs first; <c>null</c> when it has none.</summary>
    public List<Type>? GetAISubGoal(Type goal) => aiSubGoals.GetValueOrDefault(goal);

    public void OnGameStateChanged(GameState state)
    {
        if (IsBeforePlay(state.behaviour))
        {
            return;
        }

        foreach (Character character in Character.GetAll())
        {
            AIControl? host = character.Get<AIControl>();
            host?.OnGameBehaviourChanged(state.behaviour);
            host?.btCharacter?.OnGameBehaviourChanged(state.behaviour);
        }
    }

    public void OnCharacterStateChanged(Character character, CharacterBehaviour.ID prevBehav)
    {
        // The brains look at their players in every frame; this is for scripts to hook.
    }

    public void ParseAIAttribute(CsvReader reader, AICoreData defaultCoreData)
    {
        aiCharacterCoreDatas.Clear();
        foreach (CsvReader row in AITables.Rows(reader, 1 + s_columns.Length))
        {
            AICoreData record = RecordOf(string2int(row[0].ToString()));
            for (int column = 0; column < s_columns.Length; column++)
            {
                if (s_columns[column] is { } category)
                {
                    record[category].prob = string2float(row[column + 1].ToString());
                }
            }
        }

        RecordOf(0);

        AICoreData RecordOf(int model)
        {
            if (!aiCharacterCoreDatas.TryGetValue(model, out AICoreData? record))
            {
                aiCharacterCoreDatas[model] = record = new AICoreData();
                record.Clone(defaultCoreData);
            }

            return record;
        }
    }

    /// <summary>
    /// Reads blocks: a goal and a count, then so many rows that each name a sub-goal in their second cell.
    /// </summary>
    public void ParseAISubGoalConfig(CsvReader reader)
    {
        aiSubGoals.Clear();
        reader.Read();
        while (reader.Read() && reader.Count > 1 && !reader[0].IsEmpty)
        {
            List<Type> plan = [];
            if (AIGoalFactory.ClassNamed(reader[0].ToString()) is { } goal && !aiSubGoals.TryAdd(goal, plan))
            {
                plan = aiSubGoals[goal];
            }

            for (int left = string2int(reader[1].ToString()); left > 0 && reader.Read(); left--)
            {
                if (reader.Count > 1 && AIGoalFactory.ClassNamed(reader[1].ToString()) is { } step)
                {
                    plan.Add(step);
                }
            }
        }
    }

    internal static bool IsBeforePlay(GameBehaviour.ID state)
        => state is GameBehaviour.ID.None or GameBehaviour.ID.MatchWaiting or GameBehaviour.ID.Opening;

    protected override void OnCreated()
    {
        AIPath.LoadAIPath();
        foreach (TextAsset asset in AssetBundleLoader.LoadAllAsset<TextAsset>("assets/zanragame/res/aicoredatas") ?? [])
        {
            if (AICore.Read(typeof(AICoreData), new StringReader(asset.Text)) is AICoreData record)
            {
                aiCoreDatas[asset.Name] = record;
            }
        }

        AICoreData usual = aiCoreDatas.GetValueOrDefault(DefaultRecord) ?? new AICoreData();
        usual.Complete();
        ParseAIAttribute(new CsvReader(AITables.Text("aiattribute.csv")), usual);
        ParseAISubGoalConfig(new CsvReader(AITables.Text("aisubgoalconfig.csv")));
    }
}
