using Sideline;

namespace Zanra;

/// <summary>A player's name and position, which follow him across the court.</summary>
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
        positionImage.OrNull()?.Drawing = PlayerIcons.PositionOf(character);
        nameText.Text = Markup.Plain(NameOf(character));
        isInitialized = true;
        if (guildNameText != null)
        {
            guildNameText.Text = Markup.Plain(character.guildName ?? "");
            guildNameText.Object.Active &= Define.m_bShowGuildNameInNameTag;
        }
    }

    public void SetTextColor() => nameText.Fill = character?.team == Viewer.Team ? home : away;

    /// <summary>The tutorial and the lessons are played as somebody whom the user need not know, and who is named there.</summary>
    private static string NameOf(Character character)
        => character == Character.user && (GameModeHelper.isTutorial || GameModeHelper.isBasicTraining)
            && character.table is { } row
                ? Localization.Localize($"playername_{row.characterid}")
                : character.nickName ?? "";
}
