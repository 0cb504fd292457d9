using Sideline;

/// <summary>Gives a member of the user's club another office, or puts him out.</summary>
public sealed class ClubOffice : ClubWindow
{
    private const int Out = 0;

    public PersonView Person = null!;

    /// <summary>What only the leader can do. The member has one of the two lower offices, and can get the other.</summary>
    public SceneObject MakeLeader = null!;
    public SceneObject MakeOfficer = null!;
    public SceneObject MakeMember = null!;

    /// <summary>Holds them all: they exclude each other.</summary>
    public Place Offices = null!;

    protected override string Tweens => "ClubOffice";

    private MememberData Member => (context as ClubOfficeContext)!.Member;

    public override void Open()
    {
        base.Open();
        bool isLeader = UsersDataManager.instance.Club?.Own?.power == GameClub.Leader;
        Person.Show(ClubMemberRow.AsFriend(Member));
        MakeLeader.Active = isLeader;
        MakeOfficer.Active = isLeader && Member.power != GameClub.Officer;
        MakeMember.Active = isLeader && Member.power == GameClub.Officer;
    }

    /// <summary>There is nothing left to do with somebody who has left.</summary>
    public override void Refresh()
    {
        if (UsersDataManager.instance.Club?.clubMememberList.Exists(member => member.uid == Member.uid) != true)
        {
            Back();
        }
    }

    /// <summary>Asks first, and then gives the office of a number, or with 0 puts him out.</summary>
    public void Give(int office)
    {
        int uid = Member.uid;
        KoPOPWindowUI.instance.ShowOkCancel(
            string.Format(Localization.Localize($"CLUB_GIVE_{office}"), Markup.Plain(Member.name)), null, "", "",
            () => Ask(
                Http.ChangeMemberPower(Sid, uid, office),
                Finish,
                Offices));
    }
}
