using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Says whose cheerleader stands here, with the sign of his club's league.</summary>
public partial class UICheerLeaderNametag : Component
{
    public const string LeaguePath = "assets/zanrashare/images/clubleague/{0}.png";

    public DrawingView? icon;
    public Label nameText = null!;

    /// <summary>The colours of the viewer's team and of the other one, as the style sheet names them.</summary>
    [Names(NameKind.Colour)] public string home = "white";
    [Names(NameKind.Colour)] public string away = "white";

    /// <summary>From her feet to the tag.</summary>
    public Vector3 position_offset;

    /// <summary>The player whom she belongs to.</summary>
    public Character? character;

    /// <summary>The tag has been filled.</summary>
    public bool isInitialized { get; set; }

    public void Initialize(Character character)
    {
        this.character = character;
        SetElement();
    }

    public void SetElement()
    {
        if (character == null || isInitialized || NPCListTable.Find_NpcID((int)character.cheerLeaderID) is not { } row)
        {
            return;
        }

        // In the story everybody has one, also who is in no club.
        bool hasClub = row.ClubLeague.Length > 0 && !string.IsNullOrEmpty(character.guildName);
        icon?.Object.Active = hasClub;
        if (hasClub)
        {
            icon?.Drawing = AssetBundleLoader.LoadAsset<Drawing>(string.Format(LeaguePath, row.ClubLeague));
        }

        nameText.Text = Markup.Plain(character.nickName ?? "");
        SetNameColor();
        isInitialized = true;
    }

    public void SetNameColor()
    {
        if (Character.user != null)
        {
            nameText.Fill = character?.team == Viewer.Team ? home : away;
        }
    }

    public void SetPosition(Vector3 location) => Transform.Position = location + position_offset;
}
