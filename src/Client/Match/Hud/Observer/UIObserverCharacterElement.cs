/*
 * Fills one entry of a team menu and reports a tap on it to the observer, which does the actual
 * switch to that player.
 */
using Sideline;

namespace Zanra;

/// <summary>A player whom a spectator can follow.</summary>
public sealed partial class UIObserverCharacterElement : UIObserverEntry
{
    public Label? nameText;

    /// <summary>Marks the player who is followed.</summary>
    public SceneObject? activationObject;

    public Character? character { get; private set; }

    public override void Initialize(Character character)
    {
        Introduce(character, nameText);
        activationObject?.Active = character.charID == CharacterManager.Current.m_uObserverTargetID;
        this.character = character;
    }

    public void OnCharacterElementClick()
    {
        GameManager.Current.ui.observer?.OnCharacterElementClick(this);
        // Must follow the observer's call, which switches this mark off across its menus, this
        // entry included.
        activationObject?.Active = true;
    }
}
