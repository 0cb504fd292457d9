public static partial class ScenceOpen
{
    /// <summary>The numbers by which tables, quests and the back end send a player somewhere.</summary>
    public enum Screen
    {
        Main = 1,
        Characters = 2,
        AgainstComputer = 3,
        AgainstPeople = 4,
        Ladder = 5,
        Shop = 6,
        Bag = 7,
        Friends = 8,
        Mail = 9,
        Quests = 10,
        Rankings = 11,
        Replays = 12,
        Club = 13,
        Settings = 14,
        FunModes = 15,
        PartyRoom = 16,
        SetUp = 17,
        RegularSeason = 18,
    }

    /// <summary>A new context for the screen of a number; none for a number that names no screen.</summary>
    public static UIContext? GetUIContext(int number) => (Screen)number switch
    {
        Screen.Main => new ZanraGame_MainContext(),
        Screen.Characters => new KoGameMyCharacterContext(),
        Screen.AgainstComputer => new GameModeWindowContext(),
        Screen.AgainstPeople => new Ko_GameRookieModeContext(),
        Screen.Ladder => new Ko_GameLadderTournamentMainContext(),
        Screen.Shop => new Ko_GameShopContext(Utile.tabIndex, Utile.tabInnerIndex),
        Screen.Bag => new KoBackpackContxt(),
        Screen.Friends => new ZanraGameFriendContext(),
        Screen.Mail => new ZanraGameMailContext(),
        Screen.Quests => new ZanraGameQuestContext(),
        Screen.Rankings => new RankPanelContext(),
        Screen.Replays => new Ko_GameReplayContext(),
        Screen.Club => new GameClubContext(),
        Screen.Settings => new SettingWindowUIContext(),
        Screen.FunModes => new ZanraGameJoyModeContext(),
        Screen.PartyRoom => new Ko_GameTeamReadyContext(false),
        Screen.SetUp => new Ko_GameThreeTrainingModeContext(),
        Screen.RegularSeason => new RegularSeasonContext(),
        _ => null,
    };

    /// <summary>
    /// Opens a screen above the present one. The main screen lies below all others, so that is gone back to.
    /// </summary>
    public static void Open(Screen screen)
    {
        if (screen == Screen.Main)
        {
            UIContextMgr.GotoRoot();
        }
        else if (GetUIContext((int)screen) is { } context)
        {
            UIContextMgr.Push(context);
        }
    }
}
