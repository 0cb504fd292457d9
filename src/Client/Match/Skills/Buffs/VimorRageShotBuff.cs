namespace Zanra;

/// <summary>
/// Helps the next shot, the more the longer the player waits with it, and ends when that shot leaves.
/// </summary>
public class VimorRageShotBuff(CharacterBuff.ID id, Character character) : CharacterBuff(id, character)
{
    protected float[] Variables => Data is null ? [] : BuffTable.GetBuffVariables(Data);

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
