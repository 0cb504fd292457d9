using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Collects what a player presses and tells the last seconds of it as a sequence. A tool for scripts.
/// </summary>
public sealed class InputAnalyzer
{
    /// <summary>How far back an analysis looks, in seconds.</summary>
    private const float Window = 3;

    /// <summary>The snapshots since the last analysis, oldest first.</summary>
    public readonly List<InputSnapShotRecord> inputSnapShotRecord = [];

    /// <summary>The number whose bits the flags are, the highest first.</summary>
    public static int BoolArrayToInt(bool[] bits) => bits.Aggregate(0, (number, bit) => (number * 2) + (bit ? 1 : 0));

    public void UpdateInput(bool triangle, bool rectangle, bool cross, bool circle, Vector3 move)
        => inputSnapShotRecord.Add(new InputSnapShotRecord
        {
            time = (float)Time.Played,
            moveInput = move,
            buttonInput = BoolArrayToInt([triangle, rectangle, cross, circle]),
        });

    /// <summary>
    /// Where a snapshot's stick points as the player sees the rim. Exact diagonals count as no direction.
    /// </summary>
    public Directions InitializeByAngle(Character user, int index)
    {
        Vector3 move = inputSnapShotRecord[index].moveInput;
        Vector3 toRim = VectorEx.Normalize((Stage.Current.rim.Position - user.position).YZero());
        float angle = VectorEx.SignedAngle(toRim, move);
        bool isRight = angle > 0;
        return MathF.Abs(angle) switch
        {
            _ when move.LengthSquared() < 0.1f => Directions.CENTER,
            45 or 135 or >= 180 => Directions.CENTER,
            <= 22.5f => Directions.UP,
            < 67.5f => isRight ? Directions.UPRIGHT : Directions.UPLEFT,
            <= 112.5f => isRight ? Directions.RIGHT : Directions.LEFT,
            < 157.5f => isRight ? Directions.DOWNRIGHT : Directions.DOWNLEFT,
            _ => Directions.DOWN,
        };
    }

    /// <summary>
    /// The changes of the last seconds, but for the newest snapshot; none without snapshots. Forgets them all.
    /// </summary>
    public ZanraAction? GetAction(Character user)
    {
        if (inputSnapShotRecord.Count == 0)
        {
            return null;
        }

        float start = (float)Time.Played - Window;
        ZanraAction action = new();
        for (int index = 0; index < inputSnapShotRecord.Count - 1; index++)
        {
            InputSnapShotRecord now = inputSnapShotRecord[index];
            InputSnapShotRecord? before = index > 0 ? inputSnapShotRecord[index - 1] : null;
            if (now.time > start && (now.buttonInput != before?.buttonInput || now.moveInput != before.moveInput))
            {
                action.CopiedSnaptShotList.Add(new(InitializeByAngle(user, index), now.buttonInput, now.time - start));
            }
        }

        inputSnapShotRecord.Clear();
        return action;
    }
}
