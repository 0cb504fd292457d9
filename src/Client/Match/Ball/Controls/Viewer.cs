namespace Zanra;

/// <summary>
/// Whose eyes this client sees the match with: the user's own player, or for an observer the one he has chosen.
/// </summary>
internal static class Viewer
{
    /// <summary>
    /// The player whom somebody plays here; none for an observer, to whom <see cref="Character.user"/> is whom he watches.
    /// All signs of a player's hands ask for him, and not before the roster is there: only it tells who observes.
    /// </summary>
    public static Character? Played => GameManager.Current.m_bMyObserverMode ? null : Character.user;

    public static Character? Watched => GameManager.Current.m_bMyObserverMode
        ? Character.GetByID(CharacterManager.Current.m_uObserverTargetID)
        : Character.user;

    public static int? Team => GameManager.Current.m_bMyObserverMode
        ? CharacterManager.Current.m_nObserverTargetTeam
        : Character.user?.team;

    /// <summary>The user's team, or that of the player whom an observer came to watch, whomever he follows.</summary>
    public static int? HomeTeam => GameManager.Current.m_bMyObserverMode
        ? CharacterManager.Current.m_nMainObserverTeam
        : Character.user?.team;

    public static bool Watches(Character character) => Watched is { } watched && watched == character;

    /// <summary>An observer may have a player of his own, too.</summary>
    public static bool IsUserOrObserved(Character? character)
        => character != null
            && (character == Character.user || character.charID == CharacterManager.Current.m_uObserverTargetID);
}
