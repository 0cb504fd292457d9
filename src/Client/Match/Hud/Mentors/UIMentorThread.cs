using Sideline;

namespace Zanra;

/// <summary>A player's row on the board of mentors.</summary>
public partial class UIMentorThread : Component
{
    public const string MENTOR_NAME_EMPTY = "mentor_name_empty";
    public const string POSITION_PATH = PlayerIcons.PositionPath;

    public Label userNameText = null!;

    /// <summary>What marks a row of the user's team, one of the other team, and his own.</summary>
    public SceneObject[] labelImages = [];

    public DrawingView portrait = null!;
    public Label mentorNameText = null!;

    /// <summary>Shown while a mentor of the player is at work.</summary>
    public SceneObject mentorActive = null!;

    /// <summary>The frames of the user's team and of the other.</summary>
    public SceneObject[] mentorImages = [];

    /// <summary>Shown for a player without mentors.</summary>
    public SceneObject mentorEmpty = null!;

    public DrawingView positionImage = null!;
    public UIMentor? uiMentor;

    private const int OwnLabel = 2;

    public bool Initialize(Character character, bool isHomeTeam)
    {
        int side = isHomeTeam ? 0 : 1;
        positionImage.Drawing = PlayerIcons.PositionOf(character);
        ShowOnly(labelImages, character == Character.user ? OwnLabel : side);
        PlayerIcons.ShowHead(portrait, character);
        ShowOnly(mentorImages, side);
        userNameText.Text = Markup.Plain(character.nickName ?? "");
        if (character.helper.mentorList is { Count: > 0 } mentors)
        {
            uiMentor?.mentorActivation?.Initialize(mentors, character.team == Character.user?.team);
        }
        else
        {
            mentorEmpty.Active = true;
            mentorNameText.Text = Localization.Localize(MENTOR_NAME_EMPTY);
        }

        return true;
    }

    public void SetActive(bool value) => mentorActive.Active = value;

    private static void ShowOnly(SceneObject[] things, int shown)
    {
        for (int i = 0; i < things.Length; i++)
        {
            things[i].Active = i == shown;
        }
    }
}
