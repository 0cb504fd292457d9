using System.Numerics;
using Sideline;
using Zanra;

public sealed class UserControlTests : IDisposable
{
    private readonly Players _players = new();
    private readonly Character _user;
    private readonly ListeningAction _action;

    public UserControlTests()
    {
        _players.Engine.Input.Map = InputMap.Read(
            "axis Horizontal = A/D\naxis Vertical = S/W\nbutton A Button = J\nbutton X Button = K\nbutton B Button = I",
            "test");
        new SceneObject("Hud").Add<UIControlButton>(button => button.id = UIControlButton.ID.TRIANGLE);
        new SceneObject("Stick").Add<UIJoystick>();
        _user = _players.Add(1, CharacterType.USER_ORIGINAL, 0, Vector3.Zero);
        _user.m_fStartShootingTime = -10;
        _user.Object.Add<UserControl>();
        _user.input.SetControlEnable(true, true, true, true, true, true);
        _action = new SceneObject("Actions", _user.Object).Add<ListeningAction>();
        _user.AddBehaviourToCharacter(_action.charBehavID, _action);
        _user.ChangeCharacterBehavior(_action.charBehavID);
        _players.Run(1);
    }

    public void Dispose() => _players.Dispose();

    [Fact]
    public void Keys_run_the_player_over_the_court_as_the_camera_sees_it()
    {
        Hold(Key.W, 0.1);
        Assert.Equal(["move 0 1", "move 0 0"], _action.Heard);

        new SceneObject("Camera") { Transform = { LocalAngles = new Vector3(30, 90, 0) } }.Add<Camera>();
        _action.Heard.Clear();
        _players.Engine.Input.Press(Key.D);
        Hold(Key.W, 0.1);
        Assert.Equal("move 0.71 -0.71", _action.Heard[0]);
    }

    /// <summary>All others are told of every turn, and a match server hears only so much.</summary>
    [Fact]
    public void On_a_fast_screen_a_trembling_stick_turns_him_no_more_often()
    {
        for (int frame = 0; frame < 360; frame++)
        {
            _players.Engine.Input.Release(frame % 2 == 0 ? Key.W : Key.D);
            _players.Engine.Input.Press(frame % 2 == 0 ? Key.D : Key.W);
            _players.Engine.Step(1 / 360.0);
        }

        Assert.InRange(_action.Heard.Count, 50, 100);
    }

    /// <summary>Whoever stands in his way takes his input away in every frame.</summary>
    [Fact]
    public void Letting_the_stick_go_beside_a_defender_stops_him()
    {
        _players.Engine.Input.Press(Key.W);
        _players.Run(0.1);
        _user.input.move = Vector3.Zero;
        Hold(Key.W, 0);
        Assert.Equal("move 0 0", _action.Heard[^1]);
    }

    [Theory]
    [InlineData(Key.Up, Key.Down, 0, -1)]
    [InlineData(Key.Left, Key.Right, 1, 0)]
    [InlineData(Key.Up, Key.Up, 0, 1)]
    public void Of_two_arrows_against_each_other_down_and_right_win(Key one, Key other, float x, float z)
    {
        _players.Engine.Input.Press(one);
        _players.Engine.Input.Press(other);
        _players.Run(0.1);
        Assert.True(Vector3.Distance(new Vector3(x, 0, z), _user.input.move) < 0.01f, $"He runs {_user.input.move}.");
    }

    [Theory]
    [InlineData("J100 50 J100", "shoot,shoot,double shoot")]
    [InlineData("J100 160 J100", "shoot,shoot")]
    [InlineData("I50 50 J50", "post-up,shoot,post-up shoot")]
    [InlineData("K100", "pass,pass cancel")]
    [InlineData("K200", "pass")]
    [InlineData("J50 50 K200", "shoot,pass,shoot pass")]
    public void Presses_close_together_are_gestures(string presses, string heard)
    {
        foreach (string press in presses.Split(' '))
        {
            double milliseconds = double.Parse(press.TrimStart('I', 'J', 'K'));
            if (Enum.TryParse(press[..1], out Key key) && char.IsLetter(press[0]))
            {
                Hold(key, milliseconds / 1000);
            }
            else
            {
                _players.Run(milliseconds / 1000);
            }
        }

        Assert.Equal(heard.Split(','), _action.Heard);
    }

    /// <summary>A shot may have had to wait for the end of a drive.</summary>
    [Theory]
    [InlineData(2, 10, true)]
    [InlineData(6, 5, true)]
    [InlineData(2, 14, false)]
    [InlineData(13, 5, false)]
    public void Who_holds_the_shoot_button_until_he_can_shoot_takes_nothing_back(int before, int after, bool isFake)
    {
        _players.Engine.Input.Press(Key.J);
        _players.Run(before / 60.0);
        _user.m_fStartShootingTime = GameTime.local;
        Hold(Key.J, after / 60.0);
        Assert.Equal(isFake, _action.Heard.Contains("shoot cancel"));
    }

    [Fact]
    public void A_button_held_when_the_player_changes_hands_is_no_new_press()
    {
        _user.userControl.Enabled = false;
        _players.Engine.Input.Press(Key.J);
        _players.Run(0.1);
        _user.userControl.ForceUpdateInput();
        _user.userControl.Enabled = true;
        _players.Run(0.1);
        Assert.True(_user.input.circle);
        Assert.Empty(_action.Heard);
    }

    private void Hold(Key key, double seconds)
    {
        _players.Engine.Input.Press(key);
        _players.Run(seconds);
        _players.Engine.Input.Release(key);
        _players.Run(1 / 60.0);
    }
}
