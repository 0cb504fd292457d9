/*
 * Tries four separate helpers in a running match: the InputAnalyzer, the Bluetooth messages that
 * JoystickManager passes on to JoypadManager, Util.IsMovable and CharacterManager.CheckSniffering.
 * The constructor skips the opening and stands the user at (0, 6) and the opponent at (3, 6). The
 * coordinates in the last two tests are chosen for these places.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The small tools around a player's input and around what arrives for him.</summary>
public sealed class InputHelperTests : IDisposable
{
    private readonly HeadlessMatch _match = new();

    public InputHelperTests()
    {
        _match.Bench(_match.Opponent, 0, 0);
        _match.SkipOpening();
        _match.Place(_match.User, 0, 6);
        _match.Place(_match.Opponent, 3, 6);
    }

    public void Dispose() => _match.Dispose();

    [Fact]
    public void The_analyser_spells_out_the_changes_of_the_last_three_seconds()
    {
        InputAnalyzer analyzer = new();
        Assert.Null(analyzer.GetAction(_match.User));
        // This input is 3.1 seconds old when the others follow, so it must be missing from the
        // result.
        analyzer.UpdateInput(false, false, true, false, Vector3.UnitZ);
        _match.Play(3.1);
        // The repeated 0 adds no second UP, and 30 degrees already count as UPRIGHT.
        foreach (float yaw in new[] { 0, 0, 30, 90, 140, 170, -100, -30 })
        {
            analyzer.UpdateInput(false, false, false, true, VectorEx.FromYaw(yaw));
        }

        // A move of length 0.3 counts as CENTER, and the number before it rises from 1 to 9 as the
        // first flag joins the fourth.
        analyzer.UpdateInput(true, false, false, true, Vector3.UnitX * 0.3f);
        analyzer.UpdateInput(false, true, false, false, Vector3.UnitX);
        ZanraAction action = analyzer.GetAction(_match.User)!;
        Assert.Equal("1 UP 1 UPRIGHT 1 RIGHT 1 DOWNRIGHT 1 DOWN 1 LEFT 1 UPLEFT 9 CENTER ", action.AnalizeSnapShot());
        Assert.Equal(ZanraAction.ID.DEFSTANCESHOT, action.actionId);
        // Asking for the action uses up the record, so the next one starts from nothing.
        Assert.Empty(analyzer.inputSnapShotRecord);
    }

    [Fact]
    public void A_bluetooth_pad_plays_through_its_modules_messages()
    {
        JoypadManager.Setup();
        // The numbers come as text and are scaled to length 1: (3, 4) has length 5 and gives (0.6,
        // 0.8).
        Say("""{"callbackType":"OnBLERockerOperation","name":"L","data":"Move","x":"3","y":"4.0"}""");
        Say("""{"callbackType":"OnBLEButtonOperation","name":"KEY_A","data":"Down"}""");
        Say("""{"callbackType":"OnBLEButtonOperation","name":"KEY_L1","data":"Down"}""");
        // An unreadable number, a missing type and broken JSON must neither throw nor disturb what
        // the earlier messages set.
        Say("""{"callbackType":"OnBLERockerOperation","data":"Move","x":"far"}""");
        Say("""{"callbackType":null}""");
        Say("{");
        Assert.Equal((0.6f, 0.8f, true), (JoypadManager.AxisX, JoypadManager.AxisY, JoypadManager.A));

        Say("""{"callbackType":"OnBLEStateChange","name":"pad","data":"Disconnected"}""");
        Assert.Equal((0f, false, true), (JoypadManager.AxisX, JoypadManager.A, JoypadManager.L1));

        static void Say(string message) => Scene.Find<JoystickManager>()!.OnJoystickMsgCallback(message);
    }

    /// <summary>
    /// The way to (6, 6) leads straight through the opponent at (3, 6). The one to (1, 6) ends two
    /// short of him, the one to (6, 10) passes him at about 1.7, and a way of no length is free.
    /// </summary>
    [Theory]
    [InlineData(6, 6, false)]
    [InlineData(1, 6, true)]
    [InlineData(6, 10, true)]
    [InlineData(0, 6, true)]
    public void A_way_is_free_unless_it_touches_somebody(float x, float z, bool isFree)
        => Assert.Equal(isFree, Zanra.Util.IsMovable(_match.User, new Vector3(x, 0, z)));

    /// <summary>
    /// True means that the packet is refused. A move to a place three away is accepted after 1
    /// second, but one that ends where he stands is still refused at 1.4 and accepted at 2.
    /// </summary>
    [Theory]
    [InlineData(0.3, ID.Dribble, 3, true)]
    [InlineData(0.3, ID.CharacterMove, 3, true)]
    [InlineData(1, ID.CharacterMove, 3, false)]
    [InlineData(1.4, ID.CharacterMove, 0, true)]
    [InlineData(2, ID.CharacterMove, 0, false)]
    [InlineData(2, ID.Dribble, 3, true)]
    public void A_shooter_cannot_move_before_the_release_nor_dribble_after_it(
        double after, ID move, float x, bool isFalse)
    {
        _match.GiveBall(_match.User);
        _match.Hold(HeadlessMatch.Shoot, after);
        MovePacket packet = new() { behaviour = move, targetPosX = x, targetPosZ = _match.User.position.Z };
        Assert.Equal(isFalse, CharacterManager.Current.CheckSniffering(_match.User, packet));
    }
}
