using System.Collections;
using Sideline;

/// <summary>A player's character on the way into a match, with a figure that runs up to 100%.</summary>
public sealed class MatchCharacterSlot : Component
{
    internal const string Portraits = "assets/zanralobby/res/unpackedimages/charactericon/Portraits";

    private const int Whole = 100;

    private static readonly Wait s_step = Wait.Seconds(0.006);

    public DrawingView heroIcon = null!;
    public Label heroNameLabel = null!;
    public Label positionLabel = null!;
    public Label userNameLabel = null!;
    public Label heroLevelLabel = null!;
    public Label matchProcessLabel = null!;
    public CharacterData? data;

    /// <summary>The per cent that have been reached.</summary>
    public int temp;
    public string userName = "";

    /// <summary>The skin's model, or -1 for the character's own look.</summary>
    private int _skinId = -1;

    /// <summary>The player's stage of the ladder.</summary>
    private int _stage;

    /// <summary>The level at which he plays, where it is not what the catalogue says.</summary>
    public int? Level { get; set; }

    public void SetData(CharacterData? character, string nickName, int skinId, int stage)
    {
        (data, userName, _skinId, _stage) = (character, nickName, skinId, stage);
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (data is null)
        {
            return;
        }

        bool hasSkin = _skinId >= 0;
        int portrait = CharacterDataManager.instance.GetIDByLastID(hasSkin ? _skinId : data.characterID);
        string division = DivisionDataManager.instance.GetDivisionDataByStage(_stage) is { } known
            ? $"{known.name} "
            : "";
        Show(data, $"_{portrait}", division + Markup.Plain(userName));
    }

    /// <summary>Shows the skin's name in place of a player's.</summary>
    public void SetSkinData(CharacterData character, int skinId)
        => Show(character, $"2_{skinId}", SkinName(skinId));

    private static string SkinName(int model)
        => CharacterDataManager.instance.GetSkinDataByID(model + SkinData.ModelSpan)?.skinName ?? "";

    private void Show(CharacterData character, string portrait, string user)
    {
        heroIcon.Drawing = AssetBundleLoader.LoadSprite($"{Portraits}{portrait}.png");
        heroNameLabel.Text = CharacterDataManager.instance.GetLocalName(character.characterID);
        userNameLabel.Text = user;
        (positionLabel.Text, heroLevelLabel.Text) = (character.position, $"{Level ?? character.level}");
        StopRoutines();
        Run(OnUpdateMatchProcess());
    }

    private IEnumerator OnUpdateMatchProcess()
    {
        for (int rate = 0; rate < Whole; rate++)
        {
            yield return s_step;
            temp = rate;
            StopRoutines(nameof(OnUpdateNum));
            Run(OnUpdateNum(rate + 1));
        }
    }

    private IEnumerator OnUpdateNum(int rate)
    {
        for (float shown = temp; shown < rate;)
        {
            shown = MathF.Min(rate, shown + ((float)rate / Whole));
            matchProcessLabel.Text = $"{MathF.Round(shown)}%";
            yield return null;
        }
    }
}
