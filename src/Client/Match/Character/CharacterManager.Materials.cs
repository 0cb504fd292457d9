using Sideline;

namespace Zanra;

/// <content>What a special action shows on a player's body.</content>
public sealed partial class CharacterManager
{
    /// <summary>Puts an extra material on a player's body, or takes it off again.</summary>
    public void UpdateMaterial(Character character, IAsset material, bool isAssign)
        => Log.WarnOnce("The extra materials of special actions cannot be shown yet.");
}
