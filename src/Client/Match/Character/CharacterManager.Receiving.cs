namespace Zanra;

/// <content>States that arrive for a player, tested and timed before they reach him.</content>
public sealed partial class CharacterManager
{
    public void HandleCharacterState(uint charID, bool isServer, CharacterState characterState) => throw new NotImplementedException();
}
