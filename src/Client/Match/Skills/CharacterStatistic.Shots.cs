using System.Numerics;

namespace Zanra;

/// <content>The chance that a shot goes in.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>The chance of a shot from where the character is, in percent.</summary>
    public float GetShootPercent(CharacterBehaviour.ID id, float probabilitySum, float absoluteSum)
        => GetShootPercent(id, character.position, probabilitySum, absoluteSum, true, true);

    /// <summary>The chance of a shot in percent; above 100 it is certain.</summary>
    /// <param name="id">The shot.</param>
    /// <param name="ballOutPosition">Where the ball leaves the hand.</param>
    /// <param name="probabilitySum">What the action multiplies its chance by, beyond 1.</param>
    /// <param name="absoluteSum">What the action adds to its chance.</param>
    /// <param name="ignoreLog">Keep the way there out of the log.</param>
    /// <param name="applyBuff">Count what only some shots have: the rage shot and the status mode.</param>
    public float GetShootPercent(
        CharacterBehaviour.ID id,
        Vector3 ballOutPosition,
        float probabilitySum,
        float absoluteSum,
        bool ignoreLog,
        bool applyBuff)
        => throw new NotImplementedException();

    public bool GetAIRestrictionOrNicePassShootPercent(out float percent) => throw new NotImplementedException();

    public float ApplyShootPenalties(
        float percent, CharacterBehaviour.ID id, Vector3 shootPosition, bool isThreePoint, bool ignoreLog)
        => throw new NotImplementedException();

    public float GetMarkedPercent(Vector3 position, bool isShoot, CharacterBehaviour.ID id, bool ignoreLog)
        => throw new NotImplementedException();

    public float ApplyShotResultRewardsPercent(float percent) => throw new NotImplementedException();

    public float ApplyNicePassPercent(float percent, bool showLog, bool ignoreLog) => throw new NotImplementedException();

    public float ApplyWideopenPercent(float percent, bool showLog, bool ignoreLog) => throw new NotImplementedException();

    /// <summary>The rating that counts where a place is.</summary>
    public float GetFieldShootPercent(Vector3 position) => throw new NotImplementedException();
}
