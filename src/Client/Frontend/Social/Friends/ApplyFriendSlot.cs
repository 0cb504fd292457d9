/*
 * Hands the user's yes or no about one applicant to ZanraGameFriend, which sends it, with the
 * pressed button going along as the asker; without a person or a screen nothing is sent.
 */
using Sideline;

/// <summary>The answers to somebody who would like to be a friend.</summary>
public sealed class ApplyFriendSlot : Component
{
    private const int Yes = 1;
    private const int No = 2;

    public Touchable AgreeBtn = null!;
    public Touchable RefuseBtn = null!;

    public FriendData? data { get; private set; }

    public void SetData(FriendData person) => data = person;

    public void AgreeAddFriend() => Answer(Yes, AgreeBtn);

    public void RefuseAddFriend() => Answer(No, RefuseBtn);

    private void Answer(int reply, Touchable asker)
    {
        if (data is { } person)
        {
            ZanraGameFriend.instance?.HandleReplyFriendApply([person], reply, asker);
        }
    }
}
