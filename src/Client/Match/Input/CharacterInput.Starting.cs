using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Starting a shot or a pass without a button; the AI plays this way.</content>
public sealed partial class CharacterInput
{
    public bool Shoot() => circleEnable && character.server && (Start(ID.TollanDrill) || Start(ID.Shoot));

    public bool Pass() => crossEnable && character.server && Start(ID.Pass);

    /// <summary>The pass chooses its receiver by itself.</summary>
    public bool Pass(Character receiver) => Pass();

    private bool Start(ID id) => character.skill.ProcessZanraTransition(id, false);
}
