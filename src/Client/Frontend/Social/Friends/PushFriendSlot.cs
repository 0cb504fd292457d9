using Sideline;

/// <summary>Asks somebody who is suggested for his friendship, once.</summary>
public sealed class PushFriendSlot : Component
{
    public Touchable addBtn = null!;

    /// <summary>Says that he was asked, or is a friend.</summary>
    public SceneObject checkBtn = null!;

    public FriendData? data { get; private set; }

    public void SetData(FriendData person)
    {
        data = person;
        (addBtn.Object.Active, checkBtn.Active) = (person.isGrayAdd, !person.isGrayAdd);
    }

    public void AddFriend()
    {
        if (data is not { } person)
        {
            return;
        }

        if (UsersDataManager.instance.IsFriend(person.uid))
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("ADDFRIEND2"), Object);
        }
        else
        {
            ZanraGameFriend.instance?.HandleApply([person], addBtn);
        }
    }
}
