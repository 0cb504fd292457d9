namespace Zanra;

/// <content>What the player's clips tell, and which of them stay on this client.</content>
public sealed partial class Character
{
    public readonly List<string> syncExceptionhAnims = [];

    public CharacterAnimation.Event? AnimEvent(string anim, string evt) => throw new NotImplementedException();

    public CharacterAnimation.Event? CurAnimEvent(string evt) => throw new NotImplementedException();

    public void ConstructSyncExceptionAnims() => throw new NotImplementedException();

    public bool CheckSyncExceptionAnim(string animName) => throw new NotImplementedException();
}
