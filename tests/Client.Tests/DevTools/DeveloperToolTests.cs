/*
 * Checks the developer's tools in headless matches: overlays and panels opened by keys, marks for
 * places told by a server, shapes drawn under keys and a list of readings. Open builds a match
 * whose lobby step calls DeveloperMode.Begin, and without that call the tool instances stay null.
 * The tests then press keys or call the static methods of DebugUI and UIStatisticInfo, and look at
 * the scene objects that result. Two tests guard the other side: a player without developer mode
 * meets no tool, and open tools do not alter a match.
 */
using System.Numerics;
using Sideline;
using Zanra;
using Key = Sideline.Key;

/// <summary>What --developer adds to a match, and that nobody else ever meets it.</summary>
public sealed class DeveloperToolTests
{
    private static readonly Key[] s_keys = [Key.F, Key.F1, Key.F2, Key.F3, Key.F4, Key.F5];

    [Fact]
    public void A_player_has_no_tools_whatever_he_presses_and_whatever_an_earlier_run_or_a_server_says()
    {
        using HeadlessMatch match = new(lobby: _ =>
        {
            // These settings stand for what an earlier run or a server may leave behind. With the
            // tags cleared, FindFunTag answers true for both tags checked below, and even then no
            // tool may appear.
            Preferences.Current.Set(CommonData.SetDebugLog, 0);
            CommonData.FunTag.Clear();
        });
        match.Begin(match.User);
        // The gauge and the number of objects are taken before the keys are pressed, to be
        // compared afterwards.
        float gauge = match.User.skill.vimor!.gauge;
        int objects = CountObjects();
        foreach (Key key in s_keys)
        {
            match.Hold(key, 0.05);
        }

        // The gauge may rise a little in the course of play, but F must not fill it as it does for
        // a developer.
        Assert.True(match.User.skill.vimor.gauge < gauge + 10);
        Assert.Equal(objects, CountObjects());
        Assert.All(match.Manager.ui.debugs, tool => Assert.False(tool.Active));
        Assert.Null(DebugUI.Instance);
        Assert.Null(UIStatisticInfo.Instance);
        Assert.True(CommonData.FindFunTag(FunTag.InGameLog) && CommonData.FindFunTag(FunTag.Activity_GameTool));
        // No text file may have been written to the cache folder either.
        Assert.Empty(Directory.GetFiles(Folders.Cache, "*.txt"));
    }

    [Fact]
    public void A_developer_opens_each_tool_with_its_key_and_closes_it_again()
    {
        using HeadlessMatch match = Open();
        match.Begin(match.User);
        (Key Key, Func<bool> IsOpen)[] tools =
        [
            (Key.F1, () => DebugUI.isOn),
            (Key.F2, () => UIStatisticInfo.Instance!.Object.ActiveInScene),
            (Key.F3, () => DebugUI.Instance!.behaviourController!.panel.ActiveInScene),
        ];
        foreach ((Key key, Func<bool> isOpen) in tools)
        {
            // The first press has to open the tool and the second to close it, so the state is
            // checked before, between and after.
            Assert.False(isOpen());
            match.Hold(key, 0.05);
            Assert.True(isOpen());
            match.Hold(key, 0.05);
            Assert.False(isOpen());
        }

        Assert.True(match.Ball.IsOwner(match.User.charID));
        // F5 takes the ball away from the user, who had it from the beginning of the match.
        match.Hold(Key.F5, 0.05);
        Assert.False(match.Ball.IsOwner(match.User.charID));

        // Both gauges are emptied first, to show that F fills the user's and leaves the opponent's
        // alone.
        match.User.skill.vimor!.SetGauge(0, notify: false);
        match.Opponent.skill.vimor!.SetGauge(0, notify: false);
        match.Hold(Key.F, 0.05);
        Assert.True(match.User.skill.vimor.isFull);
        Assert.False(match.Opponent.skill.vimor.isFull);
    }

    [Fact]
    public void The_same_seed_gives_the_same_match_with_the_tools_open()
    {
        // Equal fingerprints after 40 seconds mean that the tools only watch. A tool that drew
        // from the match's random numbers or moved a player would make the two runs differ.
        Assert.Equal(Play(isDeveloper: false), Play(isDeveloper: true));

        static ulong Play(bool isDeveloper)
        {
            using HeadlessMatch match = new(mode: QuickStart.GameMode._3v3, lobby: _ =>
            {
                if (isDeveloper)
                {
                    DeveloperMode.Begin();
                }
            });
            match.SkipOpening();
            if (isDeveloper)
            {
                // Opens four tools by their methods instead of keys, so the input of both matches
                // stays the same.
                DebugUI.Instance!.OnDebugButton();
                UIStatisticInfo.Instance!.OnShowStatistic();
                DebugAI.Instance!.OnDebugButton();
                DebugUI.Instance.behaviourController!.OnPanelButton();
            }

            match.Play(40);
            return match.Fingerprint();
        }
    }

    [Fact]
    public void The_servers_places_are_shown_at_the_first_press_but_not_where_nobody_tells_them()
    {
        using HeadlessMatch match = Open();
        // The overlay opens here without marks, because in this mode no server tells any places.
        // The second press closes it, the mode changes while it is closed, and the third press
        // opens it with the marks.
        DebugUI.Instance!.OnDebugButton();
        Assert.False(AreMarked());

        DebugUI.Instance.OnDebugButton();
        ZanraLobby2Game.Instance.gameMode = ZanraLobby2Game.GameMode.MULTI_3ON3_AI0;
        DebugUI.Instance.OnDebugButton();
        Assert.True(AreMarked());
        // The ball's mark becomes active when a message with its place arrives.
        match.Ball.HandleS2CSyncCharPos(new S2CSyncCharPos { ballPos = new Vec3() });
        Assert.True(match.Ball.s2cSyncBallPos!.Active);

        // The marks are siblings of the player's object and are known by the end of their names.
        bool AreMarked() => match.User.Object.Parent!.Children.ToArray()
            .Any(each => each.Active && each.Name.EndsWith("_serverCharPos", StringComparison.Ordinal));
    }

    [Fact]
    public void Shapes_move_under_their_keys_and_keep_what_they_began_with()
    {
        using HeadlessMatch match = Open();
        DebugUI overlay = DebugUI.Instance!;
        // A second call with a known key moves the shape instead of adding one. Sphere, line and
        // sector each have keys of their own, so all three can be called "x".
        DebugUI.Sphere("x", Vector3.UnitX);
        DebugUI.Sphere("x", Vector3.UnitY, 1, new Color(1, 0, 0));
        DebugUI.Line("x", Vector3.Zero, Vector3.One);
        DebugUI.Line("ellipse", Vector3.UnitY, 4, 2, 1, Color.White);
        DebugUI.Line("ellipse", Vector3.UnitY, 9, 2, 1, Color.White);
        DebugUI.CircularSector("x", Vector3.Zero, Quaternion.Identity, 1, 90, 0);
        DebugUI.CircularSector("x", Vector3.Zero, Quaternion.Identity, 5, 90, 0);

        Primitive ball = Assert.Single(overlay.Object.GetAllInChildren<Primitive>(inactiveToo: true));
        Assert.Equal((Vector3.UnitY, new Vector3(2, 2, 3)), (ball.Transform.Position, ball.Transform.LocalScale));
        Ribbon ellipse = overlay.Object.Find("line_ellipse")!.Get<Ribbon>()!;
        // Four segments need five points, because the last one repeats the first to close the
        // ellipse. The second call asked for nine segments, and the count from the first call
        // stays.
        Assert.Equal(5, ellipse.Points.Count);
        Assert.True(Vector3.Distance(ellipse.Points[0], ellipse.Points[^1]) < 1e-4f);
        CircularSectorMeshRenderer sector
            = Assert.Single(overlay.Object.GetAllInChildren<CircularSectorMeshRenderer>(inactiveToo: true));
        // The radius stays 1 although the second call gave 5.
        Assert.Equal(1, sector.radius);

        DebugUI.RemoveSphere("x");
        // Removing a key that is already gone does nothing.
        DebugUI.RemoveSphere("x");
        match.Play(0.05);
        Assert.Empty(overlay.Object.GetAllInChildren<Primitive>(inactiveToo: true));
    }

    [Fact]
    public void A_closed_list_of_readings_keeps_the_newest_twenty()
    {
        using HeadlessMatch match = Open();
        for (int i = 0; i < 25; i++)
        {
            // The cast keeps whole numbers whole. Without it both branches would become float, and
            // 24 would be shown with decimals.
            UIStatisticInfo.Text("chance", i % 2 == 0 ? (object)i : i + 0.5f);
        }

        UIStatisticInfo.Instance!.OnShowStatistic();
        string[] lines = UIStatisticInfo.Instance.textPanel!.Text.Split('\n');
        // Of the readings 0 to 24 the newest twenty are 5 to 24. Reading 5 is odd, so it was sent
        // as 5.5 and shows three decimals, while 24 was sent as an int. They were gathered while
        // the list was still closed.
        Assert.Equal((20, "chance: 5.500", "chance: 24"), (lines.Length, lines[0], lines[^1]));
        match.Play(0.1);
        Assert.Matches(@"^System Memory Size : \d+ / \d+$", Scene.Find<DeviceInfo>()!.systemMemoryText.Text);
    }

    [Fact]
    public void The_tour_of_the_panels_comes_to_its_end()
    {
        using GameProcess game = new();
        DeveloperMode.Begin();
        Scene.Load("assets/game/panels.scene");
        game.Play(60);
        // The tour removes itself when it is done, so finding none after 60 seconds means that it
        // came to its end.
        Assert.Null(Scene.Find<PanelTour>());
        Assert.Empty(game.Problems);
    }

    /// <summary>
    /// Only creates the match. A test that needs the ball in play calls Begin itself.
    /// </summary>
    private static HeadlessMatch Open() => new(lobby: _ => DeveloperMode.Begin());

    /// <summary>
    /// Counts the transforms under the match's interface, hidden ones too, so a tool that was built
    /// but not shown would be noticed.
    /// </summary>
    private static int CountObjects()
        => GameManager.Current.ui.Object.GetAllInChildren<Transform>(inactiveToo: true).Count;
}
