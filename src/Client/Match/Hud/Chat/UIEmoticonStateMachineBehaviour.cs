using Sideline;

namespace Zanra;

/// <summary>Sets an emoticon's picture moving, if its animator has a state of the emoticon's name.</summary>
public sealed partial class UIEmoticonStateMachineBehaviour : Component
{
    /// <summary>Called by the state that the animator begins in.</summary>
    public void OnStateEnter()
    {
        string? key = Object.GetInParents<UIChatListEmoticon>()?.messageKey
            ?? Object.GetInParents<UICharacterEmoticon>()?.currentKey;
        if (key is not null && Get<Animator>() is { } animator && animator.LengthOf(key) is not null)
        {
            animator.SetTrigger(key);
        }
    }
}
