using Sideline;

/// <summary>
/// Puts a test match together: who plays on each side, at which level, with which ratings and skills, and where. It comes
/// back as it was left.
/// </summary>
public sealed partial class Zanra_GameTool : Component
{
    private static readonly uint[] s_courts = [3, 5, 6];

    public DropDown selectareaDropdown = null!;

    /// <summary>The seats: the first half is the user's team, himself first, the other half the computer's.</summary>
    public GameToolPlayerInfo[] playerInfoList = [];

    public GameToolSelectHero selectHero = null!;
    public GameToolHeroAbility heroAbility = null!;
    public GameToolSkillList heroSkill = null!;

    /// <summary>The tool, for what belongs to it.</summary>
    public static Zanra_GameTool instance { get; private set; } = null!;

    /// <summary>The seat that a window is open for.</summary>
    public GameToolPlayerInfo? CurrentPlayerInfo { get; set; }

    /// <summary>What is chosen in the list of skills, by its number.</summary>
    public Dictionary<int, SkillData> EquipSkillList { get; set; } = [];

    private int selectHeroHalf => playerInfoList.Length / 2;

    /// <summary>Asks who shall sit on a seat.</summary>
    public void OnClickHeroSelect(GameToolPlayerInfo seat)
    {
        CurrentPlayerInfo = seat;
        selectHero.Init(
            CharacterDataManager.characterList.ConvertAll(hero => LineUp.FirstSkinOf(hero.characterID)),
            seat.Data is { characterID: var id } ? LineUp.FirstSkinOf(id).model : 0,
            look => OnClickSetPlayer(CharacterDataManager.instance.GetCharacterDataByID(look.playerID)!));
    }

    /// <summary>Puts a character on the seat, unless he sits beside it.</summary>
    public void OnClickSetPlayer(CharacterData hero)
    {
        if (CurrentPlayerInfo is not { } seat)
        {
            return;
        }

        if (!CheckSetPlayer(hero))
        {
            Say("同一列不能选相同的角色");
            return;
        }

        selectHero.Close();
        seat.SetPlayerData(hero, 1);
        CurrentPlayerInfo = null;
    }

    public void OnClickSetAbility(GameToolPlayerInfo seat)
    {
        CurrentPlayerInfo = seat;
        heroAbility.Init(seat.Data!);
    }

    public void OnClickSetSkill(GameToolPlayerInfo seat)
    {
        CurrentPlayerInfo = seat;
        heroSkill.Init(seat.Data!);
    }

    /// <summary>Chooses a skill, or no longer.</summary>
    public void OnClickSkillEquip(SkillData skill)
    {
        if (!EquipSkillList.Remove(skill.id))
        {
            EquipSkillList.Add(skill.id, skill);
        }

        heroSkill.SetSkillEquip();
    }

    /// <summary>Leaves for the lobby.</summary>
    public void OnClickBackBtn()
    {
        SaveSetPlayerData();
        LoneScene.Leave();
    }

    internal static void Say(string key) => KoPOPWindowUI.instance.ShowOk(Localization.Localize(key));

    protected override void OnCreated()
    {
        instance = this;
        LoneScene.Prepare();
        ToolSkills.FillIn();
    }

    protected override void OnStart()
    {
        string court = Localization.Localize("CustomizeInfo13");
        selectareaDropdown.SetOptions(s_courts.Select(id => court + id));
        InitPlayerInfo();
    }

    private void InitPlayerInfo()
    {
        foreach ((int seat, GameToolPlayerInfo info) in playerInfoList.Index())
        {
            (int id, int level) = GameToolPlayerPrefs.PlayerOn(seat) ?? (0, 1);
            info.SetPlayerData(CharacterDataManager.instance.GetCharacterDataByID(id), level);
        }
    }

    private void SaveSetPlayerData()
    {
        foreach ((int seat, GameToolPlayerInfo info) in playerInfoList.Index())
        {
            string? record = info.Data is { } hero ? $"{hero.characterID}_{info.heroLevel}" : null;
            GameToolPlayerPrefs.SetTestPlayerData(seat, record);
        }
    }

    /// <summary>Whether nobody else in the row of the chosen seat is this character.</summary>
    private bool CheckSetPlayer(CharacterData hero)
    {
        int row = Array.IndexOf(playerInfoList, CurrentPlayerInfo) / selectHeroHalf;
        return !SeatsOf(row).Any(seat => seat != CurrentPlayerInfo && seat.Data?.characterID == hero.characterID);
    }

    private IEnumerable<GameToolPlayerInfo> SeatsOf(int row)
        => playerInfoList.Skip(row * selectHeroHalf).Take(selectHeroHalf);
}
