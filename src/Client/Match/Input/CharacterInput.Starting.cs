namespace Zanra;

/// <content>Starting a shot or a pass without a button; the AI plays this way.</content>
public sealed partial class CharacterInput
{
    public bool Shoot() => throw new NotImplementedException();

    public bool Pass() => throw new NotImplementedException();

    public bool Pass(Character receiver) => Pass();

    public void ForcePass(Character receiver) => throw new NotImplementedException();
}
