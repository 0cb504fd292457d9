/*
 * Checks the loading screen inside a headless 3v3 match: which player gets which card, what a card
 * shows, and how progress and introductions appear. Most tests first edit the shared lobby list
 * through Players, then call Load, which takes over the server, initializes the screen and opens
 * it. The edits must come before Load, because the cards are read right after it. The tests on
 * tables and texts need no loading screen at all.
 */
using Sideline;
using Zanra;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._3v3);

    private static List<ZanraLobby2Game.CharacterInfo> Players => ZanraLobby2Game.Instance.characters;

    private UILoading Screen => _match.Manager.ui.loading!;

    public void Dispose() => _match.Dispose();

    /// <summary>
    /// The last value lists the indexes of the visible card slots, so "14" means that slots 1 and 4
    /// are shown and "" means none, as in MULTI_3ON3_AI2 even with six players.
    /// </summary>
    [Theory]
    [InlineData(GameMode.MULTI_1ON1, 2, "14")]
    [InlineData(GameMode.MULTI_2ON2, 4, "0235")]
    [InlineData(GameMode.MULTI_3ON3_AI0, 6, "012345")]
    [InlineData(GameMode.MULTI_3ON3_AI4, 4, "0123")]
    [InlineData(GameMode.MULTI_3ON3_AI2, 6, "")]
    public void Each_player_of_the_mode_gets_his_card(GameMode mode, int players, string cards)
    {
        // The lobby starts with six players, so this cuts off the tail; with six wanted it removes
        // nothing.
        Players.RemoveRange(players, 6 - players);

        Load(mode);

        Assert.Equal(cards, string.Concat(
            Screen.loadingCharacterSlot.Index().Where(card => card.Item.Object.ActiveInScene)
                .Select(card => card.Index)));
    }

    [Fact]
    public void The_cards_of_two_stand_side_by_side()
    {
        Players.RemoveRange(4, 2);

        Load(GameMode.MULTI_2ON2);
        // No frame is played after Load, so the canvas is laid out by hand before the boxes are
        // read.
        Canvas.Of(Screen.Object)!.LayOut();

        Box[] cards = [.. Screen.loadingCharacterSlot.Where(card => card.Object.ActiveInScene)
            .Select(card => card.Object.Get<Place>()!.Box)];
        // For this mode the visible slots begin with 0 and 2, so a gap of 1 to 40 shows that the
        // hidden slot 1 leaves no hole and that the cards don't overlap.
        Assert.InRange(cards[1].X - cards[0].Right, 1, 40);
    }

    [Fact]
    public void Each_side_has_its_own_cards_in_whatever_order_the_players_are_named()
    {
        Players.Reverse(1, 3);
        // GroupBy keeps the teams in order of first appearance and the players of a team in list
        // order, which is the order expected on the cards.
        string[] sides = [.. Players.GroupBy(player => player.team).SelectMany(side => side).Select(player => player.nickName)];
        // Guards the test itself: if the reversal left the teams unmixed, the cards would match
        // without any sorting.
        Assert.NotEqual(Players.Select(player => player.nickName), sides);

        Load(GameMode.MULTI_3ON3_AI0);

        Assert.Equal(sides, Screen.loadingCharacterSlot.Select(card => card.userName));
    }

    [Fact]
    public void Nobody_is_introduced_twice_before_all_were()
    {
        // The match's own page was the first.
        List<int> shown = [.. Enumerable.Range(0, 200).Select(_ => LoadingPageCharacterTable.GetRandomRow()!.id)];
        int all = shown.Distinct().Count();
        Assert.True(all > 1);
        // The match already drew one page, so the first round has all - 1 draws left. With five
        // pages, draws 0 to 3 end that round and draws 4 to 8 must be five different ones.
        Assert.Equal(all, shown[(all - 1)..((2 * all) - 1)].Distinct().Count());
    }

    [Fact]
    public void The_cards_follow_the_server_and_the_computer_keeps_ahead_of_the_people()
    {
        Players[1].type = Players[2].type = ZanraLobby2Game.CharacterType.USER_REMOTE;
        MatchServer server = Load(GameMode.MULTI_3ON3_AI4);
        LoadingStates states = new();
        // Player 2 gets no report and his card stays at 0. Player 1 is reported as a computer
        // without progress, yet reads a little above the user's 55, while player 3 reads 100
        // although 7 is reported.
        states.loadingState.AddRange(
        [
            new() { nickName = Players[0].nickName, type = CharacterType.USER_ORIGINAL, progress = 55 },
            new() { nickName = Players[1].nickName, type = CharacterType.AI_REMOTE },
            new() { nickName = Players[3].nickName, type = CharacterType.AI_REMOTE, progress = 7 },
        ]);

        server.Say(Message.Channel.ALL_GAME_CLIENTS, states);
        _match.Play(6);

        int[] shown = [.. Screen.loadingCharacterSlot.Select(card => int.Parse(card.txt_matchProcessLable.Text))];
        Assert.Equal((55, 0, 100), (shown[0], shown[2], shown[3]));
        Assert.InRange(shown[1], 56, 65);
    }

    /// <summary>
    /// Rank 3 gives an icon without text, while 49 and 50 also show text. Seat 4 shows the text but
    /// no icon, and 299 trophies give no club picture.
    /// </summary>
    [Theory]
    [InlineData(0, 0u, 0u, null, false, null)]
    [InlineData(1, 3u, 101u, "rankicon_bestplayer_03", false, "ClubLeague_A_01")]
    [InlineData(1, 49u, 305u, "rankicon_bestplayer_04", true, "ClubLeague_C_05")]
    [InlineData(2, 50u, 902u, "rankicon_bestplayer_05", true, "ClubLeague_D_02")]
    [InlineData(4, 50u, 299u, null, true, null)]
    public void A_card_boasts_of_rank_and_club(
        int seat, uint rank, uint trophies, string? best, bool hasText, string? club)
    {
        (Players[seat].player_rank, Players[seat].team_trophy) = (rank, trophies);
        (Players[seat].guildName, Players[seat].mentor_list) = ("Night Owls", [0, 7, 0, 9]);

        Load(GameMode.MULTI_3ON3_AI0);

        UILoadingCharacterSlot card = Screen.loadingCharacterSlot[seat];
        // The tuples are compared as strings so that letter case in drawing names doesn't matter;
        // a null counts as empty text.
        Assert.Equal(
            (best, hasText, club), (Seen(card.rankImage!), card.rankText!.Object.Active, Seen(card.clubLeagueImage!)),
            EqualityComparer<(string?, bool, string?)>.Create(
                (a, b) => string.Equals($"{a}", $"{b}", StringComparison.OrdinalIgnoreCase)));
        // The zeros in the mentor list must leave no visible picture; Seen turns hidden views into
        // null and OfType drops those.
        Assert.Equal(["7", "9"], card.mentorParent!.GetAllInChildren<DrawingView>().Select(Seen).OfType<string>());
    }

    [Fact]
    public void Who_is_entered_as_a_spectator_watches_the_player_that_he_chose()
    {
        // The spectator is seat 0, and watch_uid picks the player with the same uid, here seat 4.
        Players[0].connectlevel = (uint)CharacterConnectLevel.OBSERVER;
        (Players[4].uid, PublicMatchData.watch_uid) = (77, 77);

        Load(GameMode.MULTI_3ON3_AI0);

        Assert.True(_match.Manager.m_bMyObserverMode);
        Assert.Equal(Players[4].nickName, CharacterManager.Current.m_StrMainObserverName);
    }

    [Fact]
    public void Single_play_fills_the_bar_and_introduces_somebody()
    {
        _match.Manager.ui.SetLoadingUI(true);
        _match.Manager.SendLoadingCompletePacket(100);
        _match.Play(1);

        LoadingManager page = Screen.Object.GetInChildren<LoadingManager>()!;
        Assert.Equal("100", Screen.localLoadingSlider.text.Text);
        Assert.NotNull(page.charImage.Drawing);
        Assert.EndsWith(".", page.charDesc.Text);
        Assert.EndsWith(".", page.vimorSkillDesc.Text);
    }

    [Fact]
    public void Every_special_move_says_how_it_is_begun_and_after_a_star_what_it_does()
        => Assert.All(
            VimorTable.GetRowList(),
            move => Assert.Matches(@"^[^*]+\*[^*]+$", Localization.Localize($"SKILLDESC{move.charBehavID}")));

    [Fact]
    public void A_special_move_has_the_same_name_on_the_page_as_on_its_button()
        => Assert.All(
            VimorTable.GetRowList(),
            move => Assert.Equal(
                Localization.Localize($"SKILLNAME{move.charBehavID}"),
                Localization.Localize(SkillCommonTable.Find_skill_id(move.charBehavID)!.name_string_key)));

    /// <summary>
    /// Null stands for both a hidden view and a view without a drawing, so tests can't tell the two
    /// apart.
    /// </summary>
    private static string? Seen(DrawingView view) => view.Object.Active ? view.Drawing?.Name : null;

    private MatchServer Load(GameMode mode)
    {
        MatchServer server = MatchServer.TakeOver(mode);
        Screen.Initialize();
        _match.Manager.ui.SetLoadingUI(true);
        return server;
    }
}
