using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The buff table, sorted by what each row waits for.</content>
public sealed partial class Buff
{
    // What begins buffs. All of it stays empty where a match server decides.
    private readonly Dictionary<ID, List<Trigger>> charBehavDic = [];
    private readonly Dictionary<BallBehaviour.ID, List<Trigger>> ballBehavDic = [];
    private readonly Dictionary<BuffTrigger, List<Trigger>> triggerDictionary = [];
    private readonly List<Trigger> equippedSkillTrigger = [];
    private readonly Dictionary<int, int> buffCooldownDic = [];

    // What ends them.
    private readonly Dictionary<GameBehaviour.ID, List<int>> resetGameStateChangesDic = [];
    private readonly List<int> resetBallStateChangesList = [];
    private readonly List<int> resetCharStateChangesList = [];

    private static char[] SEPERATORS => StringUtil.CsvSeparator;

    /// <summary>The member that a cell names, a default for an empty cell, and none for anything else.</summary>
    private static T? Named<T>(string? cell, T whenEmpty)
        where T : struct, Enum
        => string.IsNullOrEmpty(cell) ? whenEmpty
            : cell.IndexOfAny(SEPERATORS) < 0 && Enum.TryParse(cell, out T named) ? named
            : null;

    private static IEnumerable<T> AllNamed<T>(string cell)
        where T : struct, Enum
        => cell.Split(SEPERATORS, StringSplitOptions.RemoveEmptyEntries)
            .Select(name => Named<T>(name, default))
            .OfType<T>();

    private static void File<TKey, TValue>(Dictionary<TKey, List<TValue>> lists, TKey key, TValue value)
        where TKey : notnull
    {
        lists.TryAdd(key, []);
        lists[key].Add(value);
    }

    /// <summary>What a row waits for; none when its cells make no sense for its kind.</summary>
    private static Trigger? ReadTrigger(BuffTable.Row row, BuffTrigger kind)
    {
        ID? action = Named(row.charBehaviour, ID.None) ?? (kind == BuffTrigger.BTRIGGER_CHAR_BHVR ? ID.None : null);
        BallBehaviour.ID? ball = Named(row.ballBehaviour, BallBehaviour.ID.NONE)
            ?? (kind is BuffTrigger.BTRIGGER_CHAR_BHVR or BuffTrigger.BTRIGGER_BALL_BHVR
                ? BallBehaviour.ID.NONE
                : null);
        return action is null || ball is null
            || Named(row.ballCharBehav, ID.None) is not { } ballAction
            || Named(row.targetHasCharBehaviour, ID.None) is not { } required
            || Named<BuffTarget>(row.targetCharacter, 0) is not { } target || target == 0
            ? null
            : new Trigger(row, action.Value, ball.Value, ballAction, target, BuffTable.GetBuffVariables(row), required);
    }

    private void ReadResets(List<BuffTable.Row> rows)
    {
        resetGameStateChangesDic.Clear();
        resetCharStateChangesList.Clear();
        resetBallStateChangesList.Clear();
        foreach (BuffTable.Row row in rows)
        {
            foreach (GameBehaviour.ID state in AllNamed<GameBehaviour.ID>(row.resetGameBehaviour))
            {
                File(resetGameStateChangesDic, state, row.index);
            }
        }

        resetCharStateChangesList.AddRange(
            rows.Where(row => row.alwaysResetCharacterBehaviour).Select(row => row.index));
        resetBallStateChangesList.AddRange(rows.Where(row => row.alwaysResetBallBehaviour).Select(row => row.index));
    }

    private void ReadTriggers(List<BuffTable.Row> rows)
    {
        charBehavDic.Clear();
        ballBehavDic.Clear();
        triggerDictionary.Clear();
        equippedSkillTrigger.Clear();
        buffCooldownDic.Clear();
        foreach (BuffTable.Row row in rows)
        {
            if (row.coolDownTimeID >= 1 && row.trigger != nameof(BuffTrigger.BTRIGGER_EQUIP_SKILL))
            {
                buffCooldownDic[row.index] = row.coolDownTimeID;
            }

            if (row.trigger.Length == 0)
            {
                continue;
            }

            if (Named<BuffTrigger>(row.trigger, default) is { } kind && ReadTrigger(row, kind) is { } trigger)
            {
                AddTrigger(kind, trigger);
            }
            else
            {
                Log.WarnOnce($"Nothing begins the buff {row.index}: its row in {BuffTable.PATH} cannot be read.");
            }
        }
    }

    private void AddTrigger(BuffTrigger kind, Trigger trigger)
    {
        File(triggerDictionary, kind, trigger);
        bool namesAction = trigger.characterBehaviourID != ID.None;
        switch (kind)
        {
            case BuffTrigger.BTRIGGER_CHAR_BHVR:
                foreach (ID action in AllNamed<ID>(trigger.row.charBehaviour))
                {
                    File(charBehavDic, action, trigger);
                }

                break;
            case BuffTrigger.BTRIGGER_BALL_BHVR when namesAction:
                foreach (BallBehaviour.ID state in AllNamed<BallBehaviour.ID>(trigger.row.ballBehaviour))
                {
                    File(ballBehavDic, state, trigger);
                }

                break;
            case BuffTrigger.BTRIGGER_EQUIP_SKILL when namesAction
                && (Owner.GetZanraBehaviour(trigger.characterBehaviourID) != null || GameModeHelper.isTraining):
                Activate(trigger.index, trigger.row.delay);
                equippedSkillTrigger.Add(trigger);
                break;
        }
    }

    /// <summary>A row of the buff table with its names read.</summary>
    /// <param name="row">The row.</param>
    /// <param name="characterBehaviourID">What the character does or has.</param>
    /// <param name="ballBehaviourID">The state of the ball.</param>
    /// <param name="ballCharacterBehaviourID">The action that brought the ball's state about.</param>
    /// <param name="target">Who gets the buff.</param>
    /// <param name="values">The row's numbers; the first is the distance in metres, where one is measured.</param>
    /// <param name="requirements">An action that whoever is near must have.</param>
    private readonly record struct Trigger(
        BuffTable.Row row,
        ID characterBehaviourID,
        BallBehaviour.ID ballBehaviourID,
        ID ballCharacterBehaviourID,
        BuffTarget target,
        float[] values,
        ID requirements)
    {
        public int index => row.index;

        public bool team => row.targetIsSameTeam;

        public bool AcceptsCauseOf(BallState ball)
            => ballCharacterBehaviourID == ID.None || ballCharacterBehaviourID == ball.charBehaviour;
    }
}
