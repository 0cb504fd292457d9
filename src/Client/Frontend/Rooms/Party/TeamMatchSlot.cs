using Sideline;

/// <summary>A seat of the party room. It shows its member once his profile has come.</summary>
public sealed class TeamMatchSlot : Component
{
    public SceneObject EmptyObj = null!;
    public SceneObject InfoObj = null!;

    /// <summary>Sends the member out of the party.</summary>
    public SceneObject pullBtnObj = null!;
    public SeatCard Card = null!;

    /// <summary>His level and his division.</summary>
    public Label Standing = null!;

    private FriendData? friendData;
    private TeamUserData? userData;

    public FriendData? GetData() => friendData;

    public bool IfHasData() => friendData is not null;

    public void SetData(FriendData? member)
    {
        friendData = member;
        if (member is null || member.uid != userData?.uid)
        {
            (userData, EmptyObj.Active, InfoObj.Active) = (null, true, false);
        }

        if (member is { uid: > 0 })
        {
            Card.Show(member);
            View.Of(this)?.Ask(GameUserInfoTool.Instance.GetUserDetailInfo(member.uid, UserDataGetFinished));
        }
    }

    /// <summary>A profile that comes after its member has left the seat is dropped.</summary>
    public void UserDataGetFinished(TeamUserData? profile)
    {
        if (profile is not null && profile.uid == friendData?.uid)
        {
            (userData, EmptyObj.Active, InfoObj.Active) = (profile, false, true);
            Standing.Text = string.Format(Localization.Localize("LOBBY_LEVEL"), profile.level)
                + $"  {DivisionDataManager.instance.GetDivisionDataByStage(profile.rankStage)?.name}";
        }
    }

    /// <summary>The leader cannot be sent out.</summary>
    public void ShowPullBtn(bool isShown)
    {
        if (friendData is not null)
        {
            pullBtnObj.Active = isShown && friendData.master == 0;
        }
    }

    public void OnClickPullPlayer()
    {
        if (friendData is not null)
        {
            HttpModule.instance.KickOutTeamMember(PublicGameData.teamId, friendData.pos);
        }
    }
}
