using Sideline;

/// <summary>Folds the followed player's panel away in two taps, and brings it back in two more.</summary>
public sealed partial class UIObserverChatCharacterDataButton : Component
{
    private const int MILESTONE = 1;
    private const int DESTINATION = 2;

    /// <summary>Moves the whole panel.</summary>
    public Animator chatCharacterDataAnimator = null!;

    /// <summary>Moves the rows of figures.</summary>
    public Animator cInfoBodyAnimator = null!;

    public SceneObject? buttonOpen;
    public SceneObject? buttonClose;

    /// <summary>How many of the two parts are out.</summary>
    private int i = DESTINATION;

    private bool isIncreasing;

    /// <summary>What the next tap moves: the rows go first and come last.</summary>
    private Animator currentAnimator
        => i == (isIncreasing ? MILESTONE : DESTINATION) ? cInfoBodyAnimator : chatCharacterDataAnimator;

    /// <summary>Fires the trigger of a name on the part whose turn it is.</summary>
    public void OnClick(string name)
    {
        currentAnimator.SetTrigger(name);
        i += isIncreasing ? 1 : -1;
        if (i != MILESTONE)
        {
            isIncreasing = !isIncreasing;
            SetButtonActive(isIncreasing);
        }
    }

    /// <summary>Shows the face that opens, or the one that closes.</summary>
    public void SetButtonActive(bool value)
    {
        buttonOpen?.Active = value;
        buttonClose?.Active = !value;
    }

    // After a film the animators begin anew, with both parts out.
    protected override void OnEnabled()
    {
        (i, isIncreasing) = (DESTINATION, false);
        SetButtonActive(false);
    }
}
