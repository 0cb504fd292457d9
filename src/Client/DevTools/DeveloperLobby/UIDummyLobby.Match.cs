/*
 * Turns the edited record into a match. Refusal checks the mode and the roster first, and the key
 * it returns ends the attempt before anything is changed. Otherwise the court is noted, the test
 * match begins, Enter builds each player from his chosen entry, and the lobby's data is saved
 * last.
 */
using RosterEntry = ZanraLobby2Game.CharacterInfo;
using RosterType = ZanraLobby2Game.CharacterType;
using Mode = ZanraLobby2Game.GameMode;

namespace Zanra;

/// <content>From the record into the match.</content>
public sealed partial class UIDummyLobby
{
    /// <summary>The scene that all its matches lead back to.</summary>
    public const string SceneName = "developerLobby";

    private const uint FirstOther = 5000;
    private const int Hardness = 1;

    /// <summary>Plays the match, if this machine can.</summary>
    public void OnStartButtonClick()
    {
        if (Refusal() is { } key)
        {
            KoPOPWindowUI.instance.ShowOk(string.Format(Localization.Localize(key), GameModeHelper.GetCharacterCount()));
            return;
        }

        NoteCourt();
        // The list is copied and the length read before Begin, so the choice outlasts whatever
        // Begin does to either.
        List<RosterEntry> chosen = [.. Match.characters];
        float seconds = GameTime.matchDuration;
        TestMatch.Begin(SceneName, Match.gameMode);
        GameTime.matchDuration = seconds;
        uint next = FirstOther;
        foreach (RosterEntry entry in chosen)
        {
            RosterEntry player = Enter(entry);
            bool isUser = player.type == RosterType.USER_ORIGINAL;
            player.nickName = Utile.Unused(isUser ? UsersDataManager.instance.playUserData.userName : "AI");
            // The computer's players count up from 5000, so five of them get 5000 to 5004.
            player.uid = isUser ? Character.userCharID : next++;
        }

        Utile.LobbyGameDataSave((uint)Match.ChosenStage);
    }

    /// <summary>Why the match cannot be played here, or nothing.</summary>
    private static string? Refusal()
    {
        if (!GameModeHelper.singlePlay || Match.gameMode == Mode.ROSTER)
        {
            return "DEV_NEEDS_SERVER";
        }

        List<RosterEntry> players = Match.characters;
        // Exactly one user, and all others AI_ORIGINAL; an empty record fails at the count.
        bool isSound = players.Count(player => player.type == RosterType.USER_ORIGINAL) == 1
            && players.TrueForAll(player => player.type is RosterType.USER_ORIGINAL or RosterType.AI_ORIGINAL);
        if (GameModeHelper.isNotMainMode)
        {
            return isSound && players.Count == 1 ? null : "DEV_ALONE";
        }

        // Doubling one side instead of halving the total refuses odd numbers: with five players, 2
        // * 2 is not 5. Six need three on team 0.
        return isSound && players.Count == GameModeHelper.GetCharacterCount()
            && players.Count(player => player.team == 0) * 2 == players.Count
            ? null
            : "DEV_WRONG_ROSTER";
    }

    /// <summary>Enters a player as he was chosen, with the ratings, the skills and the habits of his character.</summary>
    private static RosterEntry Enter(RosterEntry chosen)
    {
        RosterEntry player = Utile.Enter(UISlotInfo.LookOf(chosen.model), chosen.team);
        player.type = chosen.type;
        int id = (int)player.characterid;
        HeroDataManager.LoadProperties(
            CharacterDataManager.instance.GetCharacterPositionByID(id),
            player,
            id,
            Math.Max((int)chosen.level, 1),
            null,
            null,
            isAI: true,
            Hardness);
        // Chosen styles replace the character's own only if there are some, so switching all of
        // them off brings his own back.
        player.vimorStyles = chosen.vimorStyles is { Count: > 0 } styles ? styles : player.vimorStyles;
        return player;
    }
}
