using Sideline;

namespace Zanra;

/// <summary>The gauge that pays for a character's special moves, which the code calls Vimor moves.</summary>
[StandIn("The special-move gauge neither fills nor pays, and takes nothing from the match server.")]
public partial class Vimor : Component
{
    /// <summary>The special move that the button would start.</summary>
    public Table current;

    /// <summary>The character's special moves.</summary>
    public List<CharacterBehaviour.ID> member { get; } = [];

    /// <summary>The gauge holds what <see cref="current"/> costs.</summary>
    public bool consumable => false;

    public void Initialize(Character character)
    {
    }

    /// <summary>Shows on the floor where the special move can be played.</summary>
    public void SetActiveVimorZone(bool active)
    {
    }

    /// <summary>Whether an action is one of this character's special moves.</summary>
    public bool IsVimor(CharacterBehaviour.ID id) => false;

    /// <summary>Pays for an action, if it is a special move.</summary>
    public void Consume(CharacterBehaviour.ID id)
    {
    }

    /// <summary>Lets the gauge know when a special move is left.</summary>
    public void SetDelegate(CharacterBehaviour.ID id)
    {
    }

    /// <summary>One special move of the character.</summary>
    public struct Table
    {
        public CharacterBehaviour.ID charBehavID;

        /// <summary>How much of the gauge one use of the move costs.</summary>
        public float consumption;
    }
}
