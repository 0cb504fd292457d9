using Ko;
using Sideline;

namespace Zanra;

/// <summary>Introduces a character and a skill of his. A step of the tutorial shows it.</summary>
public sealed partial class UITutorialSkillInformation : Component
{
    public const string POSITION_PATH = "Assets/ZanraGame/Res/UIResources/PositionIcons/position_{0}.png";
    public const string PLAYERNAME = "playername_";

    /// <summary>The row of the character table.</summary>
    public int characterID;

    [Names(NameKind.TextKey)] public string skillInformationLocalizationKey = "";

    public DrawingView? characterImage;
    public DrawingView? characterPositionImage;
    public Label? characterNameText;
    public Label? skillInformationText;

    private const string PortraitPath = "assets/zanrashare/images/headicon/Player_{0}.png";

    public void Initialize()
    {
        if (CharacterTable.Find_id(characterID) is { } row)
        {
            AssetBundleLoader.LoadSprite(string.Format(PortraitPath, row.skinID), characterImage);
            AssetBundleLoader.LoadSprite(string.Format(POSITION_PATH, row.positionStr), characterPositionImage);
            characterNameText?.Text = Localization.Localize($"{PLAYERNAME}{row.characterid}");
        }

        skillInformationText?.Text =
            CommonFunc.ReadStringHandle(Localization.Localize(skillInformationLocalizationKey));
        Object.Active = false;
    }
}
