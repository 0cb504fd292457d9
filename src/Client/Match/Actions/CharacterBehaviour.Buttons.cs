using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <content>What the shoot, pass, drive and guard buttons begin, for the press and for the button that shows it.</content>
public abstract partial class CharacterBehaviour
{
    /// <summary>
    /// Whether a button may promise the action here and now. It is asked in every frame, so it only looks at the player,
    /// his stick and the ball; <see cref="CanBehaviour"/> may change something, and also asks what passes in a moment.
    /// </summary>
    public virtual bool isOffered => true;

    /// <summary>
    /// What a press of a button would begin now, or none: the first that is offered of those that this action tries. One
    /// that tries none soon ends, and a button that is held counts in the next.
    /// </summary>
    public virtual ID MoveOf(Button button)
        => skill.GetZanraBehaviour(ownsBall ? ID.Dribble : ID.CharacterMove)?.MoveOf(button) ?? ID.None;

    /// <summary>The first of several actions that a button may promise, or none.</summary>
    protected ID FirstOffered(params ReadOnlySpan<ID> ids) => skill.FirstOffered(ids);
}
