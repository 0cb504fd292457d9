namespace Zanra;

/// <content>What the player's clips tell, and which of them stay on this client.</content>
public sealed partial class Character
{
    /// <summary>Clips during which the state is only sent when it must be.</summary>
    public readonly List<string> syncExceptionhAnims = [];

    /// <summary>The record of a clip for this player's body, or none.</summary>
    public CharacterAnimation? FindClip(string? anim)
        => string.IsNullOrEmpty(anim) || table is not { } row ? null : CharacterAnimation.Find(row.bodyShape, anim);

    public CharacterAnimation.Event? AnimEvent(string anim, string evt) => FindClip(anim)?.FindEvent(evt);

    public CharacterAnimation.Event? CurAnimEvent(string evt) => AnimEvent(state.charanim, evt);

    public void ConstructSyncExceptionAnims() => syncExceptionhAnims.AddRange(
    [
        "drivein_left", "drivein_right", "driveinfakeback_left", "driveinfakeback_right", "crossover_back",
        "crossover_left", "crossover_right",
    ]);

    public bool CheckSyncExceptionAnim(string animName) => syncExceptionhAnims.Contains(animName);
}
