using Sideline;
using static ZanraLobby2Game;
using Mode = PublicMatchData.MatchGameMode;

/// <summary>The way into a queue that is played for fun. It says how many wait there, if anybody does.</summary>
public sealed class FunQueue : Component
{
    /// <summary>The number of the queue.</summary>
    public int Type;
    public Label Waiting = null!;

    /// <summary>Covers a position that the user has nobody for.</summary>
    public SceneObject? Lock;

    /// <summary>Whether somebody whom the user can play now plays a position, which counts from 0.</summary>
    public static bool HasPlayer(int position) => UsersDataManager.instance.HeldCharacters.Exists(
        each => CharacterDataManager.instance.GetCharacterPositionByID(each.characterID) == $"{(SelectPro)position}");

    public bool IsOpen => Lock is not { Active: true };

    public void Show() => Lock?.Active = !HasPlayer(Type - (int)Mode.Strongest_Position);

    public void Count(int people)
        => Waiting.Text = people == 0 ? "" : string.Format(Localization.Localize("JOY_WAITING"), people);
}
