using Sideline;

namespace Zanra;

/// <content>How the players are told apart.</content>
public partial class CharacterManager
{
    /// <summary>Sets the mark under every player and the name above him again.</summary>
    public void UpdateTeamUI()
    {
        foreach (Character character in allCharacters)
        {
            if (character.mark != null)
            {
                character.mark.Object.Active = isMarkEnabled;
                character.mark.Initialize(character);
            }

            character.ui.OrNull()?.nametag.OrNull()?.ResetNameTag();
        }
    }
}
