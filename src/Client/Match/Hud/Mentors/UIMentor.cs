using Sideline;

namespace Zanra;

/// <summary>A board with every player and whether a mentor of his is at work. Only scripts open it.</summary>
public partial class UIMentor : Component
{
    /// <summary>What the rows are copied from; gone once they are made.</summary>
    public UIMentorThread mentorThread = null!;

    /// <summary>Hold the rows of the user's team and of the other.</summary>
    public SceneObject home = null!;
    public SceneObject away = null!;

    /// <summary>The list that the rows fill.</summary>
    public UIMentorActivation? mentorActivation;

    /// <summary>The rows by the ids of their players.</summary>
    public readonly Dictionary<uint, UIMentorThread> mentorThreadDictionary = [];

    public bool isInitialized;

    /// <summary>Makes the rows, once all players are there, and leaves the board hidden.</summary>
    public bool Initialize()
    {
        isInitialized = true;
        mentorThread.Object.Active = false;
        foreach (Character character in Character.GetAll())
        {
            bool isHome = character.team == Viewer.HomeTeam;
            UIMentorThread row = mentorThread.CopyUnder(isHome ? home : away);
            row.Object.Active = true;
            row.uiMentor = this;
            row.Initialize(character, isHome);
            mentorThreadDictionary[character.charID] = row;
        }

        mentorThread.Object.Destroy();
        Object.Active = false;
        return isInitialized;
    }

    public void SetActive(Character character, bool value)
    {
        if (isInitialized && mentorThreadDictionary.TryGetValue(character.charID, out UIMentorThread? row))
        {
            row.SetActive(value);
            character.ui?.nametag?.mentor.OrNull()?.Active = value;
        }
    }

    protected override void OnEnabled() => Object.Active = isInitialized;
}
