using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// The same recording as lines of numbers, kept in memory until it is saved. Only scripts ask for it.
/// </content>
public sealed partial class AIDataCollector
{
    public List<bool[]> Keys { get; } = [];

    public List<float[]> Directions { get; } = [];

    public List<int> BehavioursID { get; } = [];

    /// <summary>A row for each decision: the number of its frame, the situation, and then the match.</summary>
    public List<float[]> RecordData { get; } = [];

    public void CollectPrev(Character user, bool[] nowKey, Vector2 nowDirection)
    {
        if (Follows(user))
        {
            Keys.Clear();
            Directions.Clear();
            BehavioursID.Clear();
            RecordData.Clear();
        }

        if (NextState() is not (>= 0 and int state))
        {
            return;
        }

        Keys.Add([.. nowKey]);
        Directions.Add([nowDirection.X, nowDirection.Y]);
        BehavioursID.Add((int)(user.currentBehaviour?.charBehavID ?? 0));
        if (stateManager?.ShouldSend() == true)
        {
            RecordData.Add([Keys.Count, state, .. MatchRow(user)]);
        }
    }

    public void SavePrev()
    {
        IEnumerable<float[]> frames = Keys.Select(
            float[] (keys, frame) => [.. keys.Take(5).Select(Number), .. Directions[frame], BehavioursID[frame]]);
        File.WriteAllLines(
            Path.Combine(Sideline.Engine.Current.DataFolder, $"AI_LOG_{Calendar.Now:yyyy_MM_dd_HH_mm_ss}.txt"),
            RecordData.Concat(frames).Select(row => $"{string.Join(',', row)},"));
    }

    private static float Number(bool flag) => flag ? 1 : 0;

    private static List<Character> ByName(int team)
        => [.. Character.GetAllByTeam(team).OrderBy(player => player.Object.Name, StringComparer.Ordinal)];

    private static float[] MatchRow(Character user)
    {
        Ball ball = Ball.Current;
        return
        [
            game.attackRemainTime, GameTime.local, (int)game.behaviour, .. game.scores, user.characterid,
            .. ByName(0).Concat(ByName(1)).SelectMany(PlayerRow), ByName(user.team).IndexOf(user), user.team,
            ball.position.X, ball.position.Y, ball.position.Z, (int)ball.state.behaviour,
            ball.owner?.team ?? -1, ball.owner is { } holder ? ByName(holder.team).IndexOf(holder) : -1,
        ];
    }

    private static float[] PlayerRow(Character player)
    {
        PlayerSnapshot seen = PlayerSnapshot.Of(player);
        return
        [
            seen.position.X, seen.position.Y, seen.position.Z, seen.yaw, seen.vimorValue, Number(seen.vimorCanConsume),
            seen.rimCharacterYZeroDistance, Number(seen.isKeepAndDribble), Number(seen.driveInCoolTime),
            Number(seen.canVimor),
            Number(player.state.behaviour == CharacterBehaviour.ID.Dribble), seen.behaviour, seen.shootPercent,
            Number(seen.giveMeTheBall), Number(seen.canThreePoint), Number(seen.canStealNotMovingForward),
            Number(seen.canStealMovingForward), Number(player.IsAttackTeam()), (int)player.gamePosition,
        ];
    }
}
