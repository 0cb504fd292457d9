using Sideline;

/// <summary>A seat of the test match: who sits there and at which level, or a button to put somebody there.</summary>
public sealed class GameToolPlayerInfo : Component
{
    /// <summary>Seen while the seat is free.</summary>
    public SceneObject setPlayer = null!;

    /// <summary>Seen while it is taken.</summary>
    public SceneObject heroinfo = null!;
    public DrawingView heroIcon = null!;
    public Label Name = null!;
    public Button level = null!;

    /// <summary>Who sits there, or nobody.</summary>
    public CharacterData? Data { get; private set; }

    public int heroLevel { get; private set; } = 1;

    private static Zanra_GameTool Tool => Zanra_GameTool.instance;

    public void SetPlayerData(CharacterData? hero, int heroLevel)
    {
        Data = hero;
        SetHeroLevel(heroLevel);
    }

    public void SetHeroLevel(int heroLevel)
    {
        this.heroLevel = heroLevel;
        UpdateUI();
    }

    public void OnClickSetPlayerBtn() => Tool.OnClickHeroSelect(this);

    public void OnClickAbilityBtn() => Tool.OnClickSetAbility(this);

    public void OnClickSkillBtn() => Tool.OnClickSetSkill(this);

    /// <summary>Frees the seat.</summary>
    public void OnClickDeleteBtn() => SetPlayerData(null, heroLevel);

    private void UpdateUI()
    {
        setPlayer.Active = Data is null;
        heroinfo.Active = Data is not null;
        if (Data is { characterID: var id })
        {
            AssetBundleLoader.LoadSprite(Utile.PortraitOf(id), heroIcon);
            Name.Text = CharacterDataManager.instance.GetLocalName(id);
            level.Text = $"Lv.{heroLevel}";
        }
    }
}
