using Ko;
using Sideline;
using Key = HqFuncSocket.MatchStatusKey;

/// <summary>What others do reaches the game in any frame, also in the one between a screen's making and its opening.</summary>
public sealed class ScreenNewsTests() : ScreenTour(lines: 3)
{
    /// <summary>All that any news may tell, of somebody who is in the user's party and wants his seat.</summary>
    private const string News = """
        [{"err":0,"guild_id":1,"type":1,"detail":{"uid":2,"fuid":2,"name":"Bob","fname":"Bob","teamid":1,"pos":1,"reply":0,
          "team_list":[{"uid":1,"name":"Ann","master":1,"pos":0},{"uid":2,"name":"Bob","pos":3}],
          "friend_status":[{"uid":2,"name":"Bob","status":1}],"new_friend":1,"new_mail":1,"del_uid":2}}]
        """;

    /// <summary>These lead on to a match, or ask something that lies over the screen.</summary>
    private static readonly Key[] s_leadAway =
    [
        Key.Matching, Key.MatchingReady, Key.SixMatchingReady, Key.FourMatchingReady, Key.CancelReady, Key.SelectPlayer1v1,
        Key.SelectPlayer3v3, Key.SelectPlayerRank, Key.SelectPlayer3v3ai, Key.SelectPlayerTimeOut, Key.GameReady1v1,
        Key.GameReady3v3, Key.GameReadyRank, Key.GameReady3v3ai, Key.CreateGameRoomSuccess, Key.StartTeamMatch,
        Key.StartTeamRoomGame, Key.MatchGone, Key.WaitMatch, Key.InvalidMatch, Key.FriendInvitePop, Key.PopTeamMatch,
        Key.LuaScriptUpdate,
    ];

    /// <summary>Whether a screen has been made that has no place in the lobby yet.</summary>
    private static bool IsMade => Scene.Active.Roots.ToArray().Any(thing => thing.Get<KoUIBehaviour>() is not null);

    [Fact]
    public void News_may_come_between_the_making_of_a_screen_and_its_opening()
    {
        foreach (UIContext context in Examples.OfType<UIContext>())
        {
            KoNoScenceWinMgr.ViewAt(context.LoadPath)?.Object.DestroyNow();
            context.Visit();
            Player.WaitFor(() => IsMade, $"the making of {context.name}");
            PublicGameData.teamId = 1;
            foreach ((uint key, HqSocket.HqSocketMsg news) in HqFuncSocket.instance.matchSocketDic.ToArray())
            {
                if (!s_leadAway.Contains((Key)key))
                {
                    news.receiveText = News;
                    HqFuncSocket.instance.HandleSocketMsg(news);
                }
            }

            ChatLog.Hear("""{"type":1,"uid":2,"name":"Bob","msg":"Hello"}""");
            PublicGameData.teamId = 0;
            Player.WaitFor(() => KoNoScenceWinMgr.ViewAt(context.LoadPath) is { Object.ActiveInScene: true }, context.name);
            Leave();
        }
    }

    [Fact]
    public void Who_looks_at_a_screen_or_waits_for_it_still_gets_into_his_match()
    {
        foreach (UIContext context in Examples.OfType<UIContext>())
        {
            KoNoScenceWinMgr.ViewAt(context.LoadPath)?.Object.DestroyNow();
            context.Visit();
            using (Hold())
            {
                // Nobody waits for him in this match, as the back end would say.
                HqFuncSocket.instance.matchSocketDic[(uint)Key.StartTeamRoomGame].successCallBack!(
                    """[{"err":0,"detail":{"index":1,"side":1,"guid":"court"}}]""");
                Player.WaitFor(
                    () => Player.Seen("MatchReady/Frame/Back") is { } back && Player.IsFree(back), $"the match in {context.name}");
                Assert.Null(KoNoScenceWinMgr.ViewAt(context.LoadPath) is { Object.ActiveInScene: true } view ? view : null);
            }

            Leave();
            Rest();
        }
    }
}
