namespace Zanra;

/// <summary>
/// Helps the next shot, the more the longer the player waits with it, and ends when that shot leaves.
/// </summary>
public class VimorRageShotBuff(CharacterBuff.ID id, Character character) : CharacterBuff(id, character)
{
    protected float[] Variables => Data is null ? [] : BuffTable.GetBuffVariables(Data);

    /// <summary>A shot that was begun in time has the buff's help, even if its ball leaves later.</summary>
    public override bool IsFinished => base.IsFinished && _character.currentBehaviour is not { isShotInHands: true };

    public override float GetBuffValue()
        => Variables is [float factor, float power, float least, ..]
            ? (factor * MathF.Pow(_elapsedTime, power)) + least
            : 0;

    public override void OnCharacterAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.ballOut && CharacterBehaviourEx.IsShootAction(_character.state.behaviour))
        {
            _elapsedTime = _totalDuration;
        }
    }
}
