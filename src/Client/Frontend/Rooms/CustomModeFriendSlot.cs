using Sideline;

/// <summary>Somebody whom a room can invite: who he is, what he is doing, and the button that invites or watches him.</summary>
public sealed class CustomModeFriendSlot : Component
{
    private const int Offline = 0;
    private const int InLobby = 1;
    private const int InQueue = 2;
    private const int InMatch = 3;
    private const double SecondsMarked = 5;

    public DrawingView userIcon = null!;
    public Label userName = null!;
    public Label division = null!;
    public Label onLineTxt = null!;
    public SceneObject onLineObj = null!;
    public SceneObject outLineObj = null!;
    public SceneObject inviteObj = null!;
    public SceneObject watchObj = null!;
    public SceneObject refuseObj = null!;

    /// <summary>Says in the button's place that he has been asked.</summary>
    public SceneObject? askedObj;

    private FriendData? friendData;

    /// <summary>He was invited or has refused a moment ago, and cannot be asked yet.</summary>
    private bool isOnInviting;
    private bool _inteam;
    private Routine? _marking;

    /// <summary>What he would be invited to, by the back end's number.</summary>
    public int InvitationMode { get; set; } = Ko_GameCustomMode.PartyMode;

    public FriendData? GetData() => friendData;

    public void SetData(FriendData friend, bool isInTeam)
    {
        if (friendData is { } before && before.uid != friend.uid)
        {
            TakeMarksOff();
        }

        (friendData, _inteam) = (friend, isInTeam);
        AssetBundleLoader.LoadSprite(Friends.HeadPath(friend.iconid), userIcon);
        userName.Text = Markup.Plain(friend.name);
        ShowDivision(friend);
        SetOnlineStatus(friend.status, isInTeam: false);
    }

    /// <summary>Shows somebody, without a button if he is in the room already.</summary>
    public void Show(FriendData friend, bool isInTeam)
    {
        SetData(friend, isInTeam);
        SetOnlineStatus(friend.status, isInTeam);
    }

    public void SetOnlineStatus(int status, bool isInTeam)
    {
        if (friendData is null)
        {
            return;
        }

        friendData.isOnline = onLineObj.Active = division.Object.Active = status != Offline;
        outLineObj.Active = status == Offline;
        ShowDivision(friendData);
        if (status is >= Offline and <= InMatch)
        {
            SetInviteBtnStatus(status == InLobby && !isInTeam && !isOnInviting);
        }

        watchObj.Active = status == InMatch && Friends.CanBeWatched(friendData);
        onLineTxt.Text = Ko.LocalizedText.GetTranslateText(status switch
        {
            InLobby => "fe_gameLadder_TemaMatch_OnlineState",
            InQueue => "fe_gameLadder_TeamMatch_MatchState",
            InMatch => "fe_gameLadder_TeamMatch_GameState",
            _ => null,
        }) is { Length: > 0 } words ? words : onLineTxt.Text;
    }

    public void SetInviteBtnStatus(bool isShown) => inviteObj.Active = isShown && !isOnInviting;

    public void OnInvite()
    {
        if (friendData is not { isOnline: true })
        {
            return;
        }

        Mark(askedObj);
        (int uid, int team) = (friendData.uid, PublicGameData.teamId);
        bool isToCustomRoom = InvitationMode == Ko_GameCustomMode.PartyMode;
        if (!isToCustomRoom && PublicGameData.IsCloneTeamMatch)
        {
            HttpModule.instance.MatchInviteFriendClone(uid, team, InvitationMode, 0);
        }
        else
        {
            int seat = isToCustomRoom ? Ko_GameCustomMode.instance?.currentPos ?? 0 : 0;
            int region = !isToCustomRoom && PublicGameData.IsRegionTeamMatch ? 1 : 0;
            HttpModule.instance.MatchInviteFriend(uid, team, InvitationMode, seat, region);
        }
    }

    public void OnWatch()
    {
        if (friendData is not null)
        {
            ArrangedMatch.WatchFriend(friendData.uid);
        }
    }

    /// <summary>Says for a while that he has refused.</summary>
    public void SetRefuse() => Mark(refuseObj);

    /// <summary>The waits that would have ended these end with the screen.</summary>
    protected override void OnDisabled() => TakeMarksOff();

    /// <summary>Shows a mark in the button's place for a while.</summary>
    private void Mark(SceneObject? mark)
    {
        TakeMarksOff();
        (inviteObj.Active, isOnInviting) = (false, true);
        mark?.Active = true;
        int? uid = friendData?.uid;
        _marking?.Stop();
        _marking = Run(CommonFunc.OnWaitForTime(SecondsMarked, () =>
        {
            // The row may have gone to somebody else, and he to a match.
            if (friendData is { } friend && friend.uid == uid)
            {
                TakeMarksOff();
                SetOnlineStatus(friend.status, _inteam);
            }
        }));
    }

    private void TakeMarksOff()
    {
        isOnInviting = refuseObj.Active = false;
        askedObj?.Active = false;
    }

    private void ShowDivision(FriendData friend)
        => division.Text = DivisionDataManager.instance.GetDivisionDataByStage(friend.rank_stage)?.name ?? "";
}
