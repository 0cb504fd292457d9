using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Starting a shot or a pass without a button; the AI plays this way.</content>
public sealed partial class CharacterInput
{
    /// <summary>
    /// He is in the middle of a shot, a pass or a special move, out of which no button leads. Who shot again in every
    /// frame would hang in the air until the clock has run out.
    /// </summary>
    private bool IsCommitted
        => character.currentBehaviour is Pass || CharacterBehaviourEx.IsShootAction(character.state.behaviour)
            || character.skill.vimor?.IsVimor(character.state.behaviour) == true;

    public bool Shoot()
        => circleEnable && character.server && !IsCommitted && (Start(ID.TollanDrill) || Start(ID.Shoot));

    public bool Pass() => crossEnable && character.server && Start(ID.Pass);

    /// <summary>The pass chooses its receiver by itself.</summary>
    public bool Pass(Character receiver) => Pass();

    /// <summary>Passes to somebody whatever else would come first.</summary>
    public void ForcePass(Character receiver)
    {
        if (crossEnable && character.server && character.skill.GetZanraBehaviour<Pass>() is { } pass
            && pass.CanBehaviour())
        {
            pass.StartPass(receiver);
        }
    }

    private bool Start(ID id) => character.skill.ProcessZanraTransition(id, false);
}
