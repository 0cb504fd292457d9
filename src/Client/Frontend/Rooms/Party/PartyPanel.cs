using System.Collections;
using Sideline;
using static PublicMatchData;

/// <summary>
/// The seats of a party of two or three, the friends who could take them, and the start. The back end hears of the
/// party only with its first invitation or its start: until then the user can still be invited himself.
/// </summary>
public sealed class PartyPanel : Component
{
    public Label Title = null!;
    public List<TeamMatchSlot> Seats = [];
    public Place FriendGrid = null!;
    public CustomModeFriendSlot FriendRow = null!;
    public SceneObject NobodyTip = null!;
    public SceneObject BackButton = null!;
    public SceneObject StartButton = null!;

    /// <summary>Stands in place of the start button, and says for what the user waits.</summary>
    public Label Waiting = null!;

    private readonly Dictionary<int, int> _states = [];
    private readonly List<CustomModeFriendSlot> _rows = [];
    private List<FriendData> _members = [];
    private bool _isQueued;

    /// <summary>The number by which an invitation names what the party is for.</summary>
    private static int Invitation => PartyQueue switch
    {
        MatchGameMode.Multi_Team_2v2 => 3,
        MatchGameMode.Multi_Team_Rank => 0,
        _ => 2,
    };

    private static int Size => TeamMode == TeamMatchMode.Multi_2v2 ? 2 : 3;

    private bool IsLeader
        => _members.Exists(member => member.master == 1 && member.uid == UsersDataManager.instance.playUserData.uid);

    /// <summary>The room has come to the top.</summary>
    public void Begin()
    {
        // Whoever set this has just founded the party with his invitation.
        InviteStranger = false;
        Title.Text = Localization.Localize($"GameModel{(uint)PartyQueue}").ToUpperInvariant();
        _isQueued = MatchManager.IsMatching;
        ShowMembers(PublicGameData.teamId == 0 ? [] : MatchManager.instance.GetTeamFriendList ?? []);
        if (PublicGameData.teamId != 0)
        {
            HttpModule.instance.GetRankGameTeamInfo(PublicGameData.teamId);
        }

        Friends.Listen(MatchStatusKey.GetFriendOnlineStatus, OnStates);
        StopRoutines();
        Run(AskWhoIsThere());
    }

    /// <summary>Seats the party; without any members, the user alone.</summary>
    public void ShowMembers(List<FriendData> members)
    {
        _members = members is [] ? [Friends.UserAsLeader] : [.. members];
        foreach ((int seat, TeamMatchSlot slot) in Seats.Index())
        {
            slot.Object.Active = seat < Size;
            slot.SetData(_members.Find(member => member.pos == seat));
        }

        ShowQueued(_isQueued);
    }

    /// <summary>While the party waits for a match, nobody comes or goes.</summary>
    public void ShowQueued(bool isQueued)
    {
        _isQueued = isQueued;
        BackButton.Active = !isQueued;
        StartButton.Active = !isQueued && IsLeader;
        Waiting.Text = StartButton.Active ? "" : Localization.Localize(isQueued ? "PARTY_SEARCHING" : "PARTY_WAITING");
        Seats.ForEach(slot => slot.ShowPullBtn(StartButton.Active));
        ShowFriends();
    }

    public void ShowRefusal(int uid) => _rows.Find(row => row.GetData()?.uid == uid)?.SetRefuse();

    public void StartMatch()
    {
        bool isSpecial = PartyQueue is MatchGameMode.CloneMode or MatchGameMode.RegionalLeague;
        if (PublicGameData.teamId == 0 && isSpecial)
        {
            // Only an invitation tells the back end what such a party is for. Who has sent none queues by himself.
            MatchManager.instance.StartMatch((uint)PartyQueue);
            return;
        }

        if (PublicGameData.teamId == 0)
        {
            HttpModule.instance.CreateMatchTeam();
        }

        MatchManager.instance.StartMatch((uint)(isSpecial ? MatchGameMode.Multi_Team : PartyQueue));
    }

    /// <summary>Shows those who can be invited.</summary>
    public void ShowFriends()
    {
        List<FriendData> friends = Friends.With(_states);
        bool hasRoom = !_isQueued && _members.Count < Size;
        NobodyTip.Active = friends is [];
        Utile.CreateAndUpdateGrid(FriendGrid.Transform, FriendRow, friends, cellList: _rows, fill: (friend, row) =>
        {
            row.InvitationMode = Invitation;
            row.Show(friend, !hasRoom || _members.Exists(member => member.uid == friend.uid));
        });
    }

    private static void OnStates(string push)
    {
        if (Ko_GameTeamReady.instance?.Party is not { } panel)
        {
            return;
        }

        Friends.ReadStates(push, panel._states);
        panel.ShowFriends();
        if (panel._rows.Count < panel._states.Count)
        {
            Friends.Fetch(panel, panel.ShowFriends);
        }
    }

    private static IEnumerator AskWhoIsThere()
    {
        while (true)
        {
            HttpModule.instance.GetFriendOnlineStatus();
            yield return Wait.Seconds(Friends.PollSeconds);
        }
    }
}
