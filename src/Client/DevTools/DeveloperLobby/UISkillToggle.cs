using Sideline;
using RosterEntry = ZanraLobby2Game.CharacterInfo;

namespace Zanra;

/// <summary>Gives a player of the coming match a style, or takes it.</summary>
public sealed partial class UISkillToggle : Component
{
    public Toggle toggle = null!;
    public Label label = null!;

    /// <summary>The player's place in the record.</summary>
    public int index;

    /// <summary>The style.</summary>
    public uint id;

    private RosterEntry? Entry => ZanraLobby2Game.Instance.characters.ElementAtOrDefault(index);

    public void UpdateUI() => toggle.IsOn = Entry?.vimorStyles?.Contains(id) == true;

    public void OnToggleChanged()
    {
        if (Entry is not { } entry)
        {
            return;
        }

        entry.vimorStyles ??= [];
        entry.vimorStyles.Remove(id);
        if (toggle.IsOn)
        {
            entry.vimorStyles.Add(id);
        }
    }
}
