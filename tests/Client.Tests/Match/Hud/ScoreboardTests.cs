/*
 * Checks how scores, clocks and calls are written on the screen. The formatting tests call the
 * static functions of UIScoreboard alone, and the board tests change the state of a headless match
 * and read the labels. The last test builds a small layer of named children and replays a script
 * of calls on it, so it needs no match.
 */
using System.Text;
using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>What the player reads of scores, clocks and calls.</summary>
public sealed class ScoreboardTests
{
    /// <summary>
    /// Fractions are cut off and not rounded, so 65.7 reads 01:05, and a negative time reads as
    /// zero.
    /// </summary>
    [Theory]
    [InlineData(180, "03:00")]
    [InlineData(65.7f, "01:05")]
    [InlineData(599.9f, "09:59")]
    [InlineData(600, "10:00")]
    [InlineData(-1, "00:00")]
    public void The_match_clock_shows_minutes_and_seconds(float time, string shown)
        => Assert.Equal(shown, UIScoreboard.GameTimeToUIString(new StringBuilder(), time));

    /// <summary>
    /// From 1 upwards whole seconds are shown with two digits. Below 1 the hundredths are shown,
    /// cut off and without a leading zero, so 0.999 gives 99 and 0.04 gives 4.
    /// </summary>
    [Theory]
    [InlineData(20, "20")]
    [InlineData(9.5f, "09")]
    [InlineData(1, "01")]
    [InlineData(0.999f, "99")]
    [InlineData(0.04f, "4")]
    public void The_shot_clock_counts_hundredths_in_the_last_second(float time, string shown)
        => Assert.Equal(shown, UIScoreboard.ClockToUIString(new StringBuilder(), time));

    [Fact]
    public void The_last_hundredths_of_an_attack_keep_both_digits()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        UIScoreboard board = match.Manager.ui.commons.scoreBoard!;
        match.Play(0.1);
        match.Manager.state.attackRemainTime = 0.065f;
        // The board is updated directly after the time is set, before play can change it. It reads
        // 06, with the leading zero that ClockToUIString alone doesn't write.
        board.UpdateShotClock();
        Assert.Equal("06", board.shotClock.text.Text);
    }

    [Fact]
    public void A_basket_changes_the_board_and_is_called()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        match.Bench(match.Opponent, -6, 3);
        UIScoreboard board = match.Manager.ui.commons.scoreBoard!;
        match.Play(0.5);
        Assert.Equal(UIScoreboard.GameTimeToUIString(new StringBuilder(), match.MatchClock), board.matchTime.Text);
        // The shot clock is one object that hangs under the row of the team in attack, here the
        // first.
        Assert.Equal(board.teamList[0].teamScore!.shotClockParent, board.shotClock.original.Parent);

        match.Place(match.User, 0, 8);
        match.Throw(match.User, goalIn: true);
        match.PlayUntil(GameBehaviour.ID.GoalIn, 5);
        // The board gets a moment to take over the new score after the basket has counted.
        match.Play(0.1);

        Assert.Equal(("2", "0"),
            (board.teamList[0].teamScore!.second_uiScore.Text, board.teamList[1].teamScore!.second_uiScore.Text));
        Assert.False(board.shotClock.original.Active);
        DrawingView call = match.Manager.ui.commons.scoreText!.image;
        Assert.Equal(("FirstScore_Home", true), (call.Shown!.Name, call.Object.ActiveInScene));

        // The call goes by itself, so that it never covers the next attack.
        match.PlayUntil(() => !call.Object.Active, 4);
    }

    [Fact]
    public void The_users_side_is_marked_even_if_an_opponent_is_called_as_he_is()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        List<ZanraLobby2Game.CharacterInfo> players = ZanraLobby2Game.Instance.characters;
        players.Reverse();
        // With the list reversed and all names equal, neither place nor name can tell which side
        // is the user's.
        players.ForEach(player => player.nickName = UsersDataManager.instance.playUserData.userName);
        UIScoreboard board = match.Manager.ui.commons.scoreBoard!;
        // The old rows are cleared first, so that LoadPrefab builds the board anew from the
        // changed players.
        board.teamList.Clear();
        board.LoadPrefab();
        Assert.Equal([true, false], board.teamList.Select(each => each.teamScore!.myTeam.Object.Parent!.Active));
    }

    [Fact]
    public void Who_missed_a_basket_reads_it_as_soon_as_he_is_back()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        GameState later = WireForm.Copy(match.Manager.state);
        // The copy is one turn ahead and its score has changed with no basket seen. No time is
        // played before the label is read, so handling the state must update it at once.
        later.turn++;
        later.scores[1] = 3;
        match.Manager.HandleGameState(later);
        Assert.Equal("3", match.Manager.ui.commons.scoreBoard!.teamList[1].teamScore!.second_uiScore.Text);
    }

    [Fact]
    public void The_last_ten_seconds_have_hundredths()
    {
        using HeadlessMatch match = new();
        match.Begin(match.User);
        UIScoreboard board = match.Manager.ui.commons.scoreBoard!;
        // The time is set on the host's state, and the board is then given up to 3 to switch its
        // mode.
        match.Host.state.matchRemainTime = 9.5f;
        match.PlayUntil(() => board.mode == UIScoreboard.Mode.TenCount, 3);
        match.Play(0.1);
        Assert.True(board.tenCount.Active);
        Assert.False(board.matchTime.Object.Active);
        Assert.Matches(@"^<size=45>\d\.\d\d</size>$", board.tenCount.GetInChildren<Label>()!.Text);
    }

    /// <summary>
    /// Offense is not yet seen 0.2 after its call but is at 0.6. Play and Jumpball stand together
    /// at 0.7, and at 1.1, when the time of Play is up, both are gone. An unknown name shows
    /// nothing but still clears the others.
    /// </summary>
    [Theory]
    [InlineData("Offense,0.2 Play@1,0.5", "Play")]
    [InlineData("Offense,0.2", "")]
    [InlineData("Offense,0.6", "Offense")]
    [InlineData("Play@1,0.5 Jumpball+,0.2", "Play Jumpball")]
    [InlineData("Play@1,0.5 Jumpball+,0.6", "")]
    [InlineData("Play@1,0.5 Nothing,0.1", "")]
    public void Calls_give_way_to_newer_ones(string calls, string seen)
    {
        using TestGame game = new();
        SceneObject layer = new("Notices");
        foreach (string name in (string[])["Play", "Jumpball", "Offense"])
        {
            // The children exist and are hidden before the component is added, and their order
            // here is the order in which the result lists them.
            new SceneObject(name, layer).Active = false;
        }

        UINotifyings notices = layer.Add<UINotifyings>();
        // NAME+ leaves the others, NAME@SECONDS goes by itself; after the comma comes how long the test waits.
        foreach (string call in calls.Split(' '))
        {
            string[] parts = call.Split(',');
            string[] timed = parts[0].Split('@');
            if (timed.Length == 2)
            {
                notices.Show(timed[0], float.Parse(timed[1]));
            }
            else
            {
                // A true second argument replaces the other calls, so the plus sign turns into
                // false.
                notices.Show(parts[0].TrimEnd('+'), !parts[0].EndsWith('+'));
            }

            game.Run(double.Parse(parts[1]));
        }

        Assert.Equal(
            seen, string.Join(' ', layer.Children.ToArray().Where(child => child.Active).Select(child => child.Name)));
    }
}
