using Sideline;

namespace Zanra;

/// <summary>A player's name above his head.</summary>
public partial class UINametagPlay : Component
{
    public DrawingView? positionImage;
    public Label nameText = null!;
    public Label? guildNameText;

    /// <summary>Shines while a mentor is at work.</summary>
    public SceneObject? mentor;

    /// <summary>The colours of the viewer's team and of the other one, as the style sheet names them.</summary>
    public string home = "white";
    public string away = "white";

    public Character? character;

    private const string PositionPath = "Assets/ZanraGame/Res/UIResources/PositionIcons/position_{0}.png";

    /// <summary>The tag has been filled. Without it the next reset fills it again.</summary>
    public bool isInitialized { get; set; }

    public void SetCharacter(Character character) => this.character = character;

    public void ResetNameTag()
    {
        if (character == null || isInitialized)
        {
            return;
        }

        SetTextColor();
        Character.GamePosition position = character!.gamePosition;
        string name = Enum.IsDefined(position) ? position.ToString() : "C";
        positionImage.OrNull()?.Drawing = AssetBundleLoader.LoadAsset<Drawing>(string.Format(PositionPath, name));
        nameText.Text = character.nickName ?? "";
        isInitialized = true;
        if (guildNameText != null)
        {
            guildNameText!.Text = character.guildName ?? "";
            guildNameText.Object.Active &= Define.m_bShowGuildNameInNameTag;
        }
    }

    public void SetTextColor()
    {
        int? viewers = GameManager.Current.m_bMyObserverMode
            ? CharacterManager.Current.m_nObserverTargetTeam
            : Character.user?.team;
        nameText.Fill = character?.team == viewers ? home : away;
    }
}
