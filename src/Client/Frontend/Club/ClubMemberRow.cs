using Sideline;

/// <summary>A member of the user's club.</summary>
public sealed class ClubMemberRow : ScrollableCell<MememberData>
{
    public PersonView Person = null!;
    public ZanraGameGuildMemberSlot Member = null!;

    /// <summary>What he is doing, or for how long he has been away.</summary>
    public Label State = null!;
    public SceneObject Lamp = null!;

    /// <summary>Leads to his office, for those who may change that.</summary>
    public SceneObject Office = null!;

    /// <summary>Opens his card.</summary>
    public void ShowCard() => MyUserInfo.ShowOf(Item.uid);

    public void ChangeOffice() => KoPOPWINMgr.ShowPOPWin(new ClubOfficeContext(Item));

    protected override void Show(MememberData member)
    {
        FriendData person = AsFriend(member);
        Person.Show(person);
        Member.SetData(person);
        Member.txt_Identity.Text = Localization.Localize($"CLUB_OFFICE_{member.power}");
        Lamp.Active = person.status > 0;
        State.Text = Friends.StateOf(person);
        Office.Active = UsersDataManager.instance.Club?.Own is { power: <= GameClub.Officer } own && own.power < member.power;
    }

    internal static FriendData AsFriend(MememberData member) => new()
    {
        uid = member.uid,
        name = member.name,
        level = member.level,
        iconid = member.icon,
        frame = member.frame,
        rank_stage = member.rank_stage,
        status = member.onlineStatus,
        pre_online_seconds = member.pre_online_seconds,
    };
}
