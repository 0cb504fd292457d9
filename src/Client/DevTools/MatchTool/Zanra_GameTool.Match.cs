using static ZanraLobby2Game;

/// <content>From the seats into the match.</content>
public sealed partial class Zanra_GameTool
{
    private const string SceneName = "gameTool";
    private const int Hardness = 1;

    /// <summary>Plays the match, if both sides have equally many players.</summary>
    public void OnClickStartTest()
    {
        List<GameToolPlayerInfo> home = [.. SeatsOf(0).Where(seat => seat.Data is not null)];
        List<GameToolPlayerInfo> away = [.. SeatsOf(1).Where(seat => seat.Data is not null)];
        if (home.Count != away.Count)
        {
            Say("上下两列人数得相同");
            return;
        }

        SaveSetPlayerData();
        if (home.Count == 0)
        {
            Say("PVPINFO1");
            return;
        }

        TestMatch.Begin(SceneName, (GameMode)(home.Count - 1));
        UserData user = UsersDataManager.instance.playUserData;
        foreach ((int place, GameToolPlayerInfo seat) in home.Index())
        {
            CharacterInfo player = Enter(seat, team: 0);
            player.type = place == 0 ? CharacterType.USER_ORIGINAL : CharacterType.AI_ORIGINAL;
            player.nickName = place == 0 ? user.userName : $"{user.userName}_m{place + 1}";
            player.uid = (uint)user.uid;
        }

        foreach (GameToolPlayerInfo seat in away)
        {
            string name = CharacterDataManager.instance.GetLocalName(seat.Data!.characterID);
            Enter(seat, team: 1).nickName = Utile.Unused($"AI_{name}");
        }

        Utile.LobbyGameDataSave(s_courts[selectareaDropdown.Value]);
    }

    private static CharacterInfo Enter(GameToolPlayerInfo seat, uint team)
    {
        CharacterInfo player = Utile.Enter(LineUp.FirstSkinOf(seat.Data!.characterID), team);
        LoadProperties(player, seat.Data.characterID, seat.heroLevel);
        return player;
    }

    /// <summary>
    /// Gives a player what was saved for him. Else he has the ratings of the first level, whatever his own, and no skills.
    /// </summary>
    private static void LoadProperties(CharacterInfo player, int characterID, int heroLevel)
    {
        List<uint>? skills = GameToolPlayerPrefs.TestPlayerSkillHasSave(characterID) ? GetPlayerSaveSkill(characterID) : null;
        HeroDataManager.LoadProperties("", player, characterID, heroLevel, skills, null, isAI: false, Hardness);
        player.stat = HeroDataManager.RatingsOf(
            GetPlayAttributeData($"{characterID}_{heroLevel}") ?? HeroDataManager.RowOf(characterID, level: 1));
    }

    /// <summary>The ratings that were saved for a character at a level, or none. One that is not named is 0.</summary>
    private static PlayerAttributeData? GetPlayAttributeData(string idAndLevel)
    {
        if (GameToolPlayerPrefs.RatingsOf(idAndLevel) is not { } saved)
        {
            return null;
        }

        PlayerAttributeData ratings = new();
        foreach (ToolRating rating in ToolRating.All)
        {
            rating.In(ratings) = saved.GetValueOrDefault(rating.Name);
        }

        return ratings;
    }

    /// <summary>The skills that were chosen for a character, but for those that are gone.</summary>
    private static List<uint> GetPlayerSaveSkill(int characterID) =>
    [
        .. GameToolPlayerPrefs.SkillsOf(characterID)
            .Where(id => SkillDataManager.instance.GetSkillData(id) is not null)
            .Select(id => (uint)id),
    ];
}
