using Sideline;

/// <summary>
/// The older view of a character, which scripts still name. A <see cref="CharacterFigure"/> does its work.
/// </summary>
public sealed class CharacterView : Component
{
    /// <summary>Nothing: it holds no models.</summary>
    public static void ClearAll()
    {
    }

    public void LoadCharacterSkin(
        int skinId, bool isBattleEnd, bool hasVoice, float tabletSize, float phoneSize, float shadowOffset)
        => Log.Info("CharacterView has discard, use LobbyCharacterView!!");
}
