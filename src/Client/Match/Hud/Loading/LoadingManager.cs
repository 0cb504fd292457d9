/*
 * Fills the loading page once, when the component is created, so the fields that steer it must be
 * set before then. A picture name outranks a character number, and with neither set a random row
 * picks the character; whichever way is taken, the tip comes last. The character's page joins two
 * tables, first the character by its id and then his move by characterid, and builds picture paths
 * and text keys from those rows. A failed lookup is logged and leaves the character's views as
 * they were.
 */
using Ko;
using Sideline;

namespace Zanra;

/// <summary>The page that is read while a match loads: a character with his story and move, or one picture.</summary>
public sealed partial class LoadingManager : Component
{
    public const string POST_HERO_STORY = "HeroStory{0}";
    public const string POST_SKILL_NAME = "SKILLNAME{0}";
    public const string POST_SKILL_DESC = "SKILLDESC{0}";
    public const string PATH_CHARACTER_IMAGE = "Assets/ZanraShare/Images/Load/sceneLoading_characterImg_{0}_00.png";
    public const string PATH_CHARACTER_NAME = "Assets/ZanraShare/Images/Load/sceneLoading_characterName_{0}_00.png";
    public const string PATH_SKILL_IMAGE = "Assets/ZanraGame/Res/UIResources/Vimor_Icon/vimorSkillIcon_{0}_00.png";

    private const int LongestStory = 124;

    public DrawingView charImage = null!;
    public DrawingView charName = null!;
    public Label charDesc = null!;
    public DrawingView vimorSkillImage = null!;
    public Label vimorSkillName = null!;
    public Label vimorSkillDesc = null!;
    public Label tipDesc = null!;

    /// <summary>The numbers of the tips that may be shown.</summary>
    public List<int> tipDescIds = [];

    public DrawingView? fullScreenLoadingImage;
    public DrawingView? fullScreenLoadingImageBG;
    public DrawingView? fullScreenLoadingLogoImage;

    /// <summary>The path of a picture that is shown in place of a character, or nothing.</summary>
    public string m_FullScreenLoadingImageName = "";

    /// <summary>
    /// Counts only when m_FullScreenLoadingImageName is set too. Left empty, the background is
    /// still enabled but keeps the drawing it has.
    /// </summary>
    public string m_FullScreenLoadingBGImageName = "";

    /// <summary>The row of the character table that is shown; 0 for any that may be.</summary>
    public int m_LoadingCharacterID;

    protected override void OnCreated()
    {
        bool hasPicture = m_FullScreenLoadingImageName.Length > 0;
        fullScreenLoadingImage?.Enabled = hasPicture;
        fullScreenLoadingImageBG?.Enabled = hasPicture;
        fullScreenLoadingLogoImage?.Enabled = hasPicture;
        if (hasPicture)
        {
            LoadOverrideLoadingPage();
        }
        else if (m_LoadingCharacterID != 0)
        {
            LoadLoadingPage(m_LoadingCharacterID);
        }
        else
        {
            LoadRandomLoadingPage();
        }

        LoadingTip.Show(tipDesc, tipDescIds, nameof(LoadingManager));
    }

    /// <summary>
    /// The dots come on top of the limit: with a limit of 124, a text of 124 characters stays
    /// whole, while one of 125 becomes 127 long.
    /// </summary>
    private static string CutStringByLength(string targetStr, int len)
        => targetStr.Length > len ? targetStr[..len] + "..." : targetStr;

    private static void Complain(string words) => TypeDebug.err(TypeDebug.LogType.Exception, words);

    private void LoadOverrideLoadingPage()
    {
        fullScreenLoadingImage?.Drawing = AssetBundleLoader.LoadSprite(m_FullScreenLoadingImageName);
        if (m_FullScreenLoadingBGImageName.Length > 0)
        {
            fullScreenLoadingImageBG?.Drawing = AssetBundleLoader.LoadSprite(m_FullScreenLoadingBGImageName);
        }
    }

    private void LoadRandomLoadingPage()
    {
        if (LoadingPageCharacterTable.GetRandomRow() is { } row)
        {
            // The row gives just an id, which is looked up again in the CharacterTable, so an id
            // that is missing there ends in a complaint too.
            LoadLoadingPage(row.id);
        }
        else
        {
            Complain("Failed to load a loading page character table record");
        }
    }

    private void LoadLoadingPage(int _characterID)
    {
        if (CharacterTable.Find_id(_characterID) is not { } character)
        {
            Complain(
                $"Failed to load a character table record. Something went wrong with character ID: {_characterID}");
            return;
        }

        // Both lookups come before the first view is changed, so a character without a move can't
        // leave the page half filled.
        if (VimorTable.Find_characterID(character.characterid) is not { } move)
        {
            Complain($"Failed to load a vimor table record. Entered id is {character.characterid}");
            return;
        }

        // The three picture paths share this lower-case name. The invariant culture keeps the
        // paths independent of the player's system language.
        string name = character.name.ToLowerInvariant();
        charImage.Drawing = AssetBundleLoader.LoadSprite(string.Format(PATH_CHARACTER_IMAGE, name));
        charName.Drawing = AssetBundleLoader.LoadSprite(string.Format(PATH_CHARACTER_NAME, name));
        vimorSkillImage.Drawing = AssetBundleLoader.LoadSprite(string.Format(PATH_SKILL_IMAGE, name));

        string story = Localization.Localize(string.Format(POST_HERO_STORY, character.skinID));
        // The Korean story passes through ReadStringHandle before the cut, so the limit applies to
        // the text that comes out of it.
        charDesc.Text = CutStringByLength(
            LocalUserData.language == Language.KOR ? CommonFunc.ReadStringHandle(story) : story, LongestStory);
        vimorSkillName.Text = SkillWords.NameOf(move.charBehavID, POST_SKILL_NAME);
        // Takes the second piece between asterisks: "a*b*c" gives "b". A text without an asterisk
        // is a single piece, so the label is emptied.
        vimorSkillDesc.Text = Localization.Localize(string.Format(POST_SKILL_DESC, move.charBehavID)).Split('*')
            is [_, string description, ..] ? CommonFunc.ReadStringHandle(description) : "";
    }
}
