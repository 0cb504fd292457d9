namespace Zanra;

/// <content>Which shot a press of the button means, and how fast the character runs.</content>
public sealed partial class CharacterStatistic
{
    /// <summary>Draws one of several actions by their weights; a dunk or layup is then chosen by the stick.</summary>
    public CharacterBehaviour.ID SelectBehaviourByPercent(CharacterBehaviour.ID[] ids) => throw new NotImplementedException();

    public CharacterBehaviour.ID DetermineDunkOrLayup() => throw new NotImplementedException();

    public CharacterBehaviour.ID DetermineDunkOrLayupByUserControl(bool ignoreLog) => throw new NotImplementedException();

    /// <summary>A defender stands in the way to the rim.</summary>
    public bool ExistClosedObstructions() => throw new NotImplementedException();

    /// <summary>Metres a second in the present action.</summary>
    public float GetMovementSpeed() => throw new NotImplementedException();
}
