/*
 * Drives the developer's behaviour panel in a headless match, by its fields and toggles and by
 * simulated clicks on the screen. The constructor begins the match with the ball at the user,
 * opens the panel with F3 and selects the opponent, so each test starts from there. Tests then set
 * the controls, call the panel's methods and let the match play until the players' states or
 * positions show the effect.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The panel by which a developer has any player do anything, in a running match.</summary>
public sealed class BehaviourControllerTests : IDisposable
{
    private readonly HeadlessMatch _match = new(lobby: _ => DeveloperMode.Begin());
    private readonly BehaviourController _panel;

    public BehaviourControllerTests()
    {
        _match.Begin(_match.User);
        _panel = DebugUI.Instance!.behaviourController!;
        _match.Hold(Key.F3, 0.05);
        Assert.True(_panel.panel.ActiveInScene);
        // The options begin with the player's charID, and that is how the opponent's entry is
        // found. The panel has to be open and filled before this.
        _panel.characterDropdown.Value
            = _panel.characterDropdown.Options.FindIndex(text => text.StartsWith($"{_match.Opponent.charID}"));
    }

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Opening_it_changes_nobodys_mind()
    {
        Assert.True(_panel.aiToggle.IsOn && _panel.allAIToggle.IsOn);
        Assert.True(_match.Opponent.Get<DeepLearningAIController>()!.Enabled);
        Assert.Contains("[:ball]", _panel.characterDropdown.Options[0]);
    }

    /// <summary>
    /// An action may be typed as a name or as a number. Enum.Parse in the check below takes both,
    /// so "18" is compared with the member of that value.
    /// </summary>
    [Theory]
    [InlineData("Boxout")]
    [InlineData("18")]
    [InlineData("VimorMovingScreen")]
    public void A_player_does_what_is_typed_even_if_he_has_never_learned_it(string action)
    {
        // With the computer players off, none of them decides for the opponent while he is to
        // carry out the typed action.
        _panel.allAIToggle.IsOn = false;
        _panel.certifiedToggle.IsOn = true;
        _panel.skillNameInputField.Text = action;
        _panel.Action();
        _match.PlayUntil(() => _match.Opponent.state.behaviour == Enum.Parse<ID>(action), 1);
        // The field is emptied once an action is accepted.
        Assert.Equal("", _panel.skillNameInputField.Text);
    }

    /// <summary>
    /// A number such as "-7" can be parsed as an enum value even where no member has it, so parsing
    /// alone would not refuse it. The last two rows pair a valid action with unusable seconds, and
    /// then the action must not begin either.
    /// </summary>
    [Theory]
    [InlineData("Moonwalk", "")]
    [InlineData("-7", "")]
    [InlineData("", "")]
    [InlineData("Boxout", "soon")]
    [InlineData("Boxout", "-1")]
    public void What_makes_no_sense_is_refused_with_a_word(string action, string seconds)
    {
        _panel.skillNameInputField.Text = action;
        _panel.secondsInputField.Text = seconds;
        _panel.Action();
        _match.Play(0.1);
        Assert.NotEqual("", _panel.message.Text);
        Assert.NotEqual(ID.Boxout, _match.Opponent.state.behaviour);
    }

    [Fact]
    public void A_click_on_the_floor_sends_him_there_and_one_on_a_control_does_not()
    {
        _panel.certifiedToggle.IsOn = true;
        _panel.skillNameInputField.Text = nameof(ID.CharacterMove);
        _panel.Action();
        _match.Play(0.1);
        // A move needs a destination, so the action waits: the hand stays active until the floor
        // is clicked.
        Assert.True(_panel.hand.Active);

        Canvas canvas = Canvas.Of(_panel.Object)!;
        // The layout has to be up to date before the box of the field is read. Its centre is in
        // canvas units and becomes pixels through PixelsPerUnit.
        canvas.LayOut();
        Click(_panel.skillNameInputField.Get<Touchable>()!.Box.Centre * canvas.PixelsPerUnit);
        Assert.True(_panel.hand.Active);

        // Nobody stands in his way.
        _match.Place(_match.User, 0, 3);
        // The target lies 2 units to the side, in the direction of the middle line: from x = 3 it
        // is x = 1, from x = -1 it is x = 1 too.
        Vector3 target = _match.Opponent.position.YZero() + new Vector3(_match.Opponent.position.X > 0 ? -2 : 2, 0, 0);
        Vector3 seen = Camera.Main!.ToScreen(target);
        Click(new Vector2(seen.X, seen.Y));
        Assert.False(_panel.hand.Active);
        // Sending a player somewhere also takes him out of the computer's hands.
        Assert.False(_panel.aiToggle.IsOn);
        _match.PlayUntil(() => VectorEx.DistanceYZero(_match.Opponent.position, target) < 0.6f, 4);
    }

    [Fact]
    public void A_fake_keeps_the_ball_and_a_blocker_jumps_when_the_shot_comes()
    {
        _panel.BlockAutomatically();
        _match.Place(_match.User, 0, 5);
        _match.Play(2);
        Assert.True(VectorEx.DistanceYZero(_match.Opponent.position, _match.User.position) < 2.5f);

        // The first entry stands for whoever has the ball, here the user.
        _panel.characterDropdown.Value = 0;
        _panel.FakeShot();
        _match.PlayUntil(() => _match.User.state.behaviour == ID.Shoot, 1);
        _match.PlayUntil(() => _match.User.state.behaviour != ID.Shoot, 3);
        // The shooting state has come and gone and the ball is still his, which tells the fake
        // from the real shot pressed next. Only the real one has to draw the block.
        Assert.True(_match.Ball.IsOwner(_match.User.charID));

        _match.Engine.Input.Press(HeadlessMatch.Shoot);
        _match.PlayUntil(() => _match.Opponent.state.behaviour == ID.ShotBlock, 4);
    }

    [Fact]
    public void A_player_boxes_out_on_his_way_to_a_point()
    {
        // The controller is stopped first, so that only the added test component steers him.
        HeadlessMatch.StopBrain(_match.Opponent);
        Vector3 target = new(2, 0, 7);
        _match.Place(_match.Opponent, 0, 6);
        _match.Opponent.Object.Add<AITestBoxout>(test => test.target = target);
        _match.PlayUntil(() => _match.Opponent.state.behaviour is ID.Boxout or ID.Defstance, 2);
        _match.PlayUntil(() => VectorEx.DistanceYZero(_match.Opponent.position, target) < 0.4f, 8);
    }

    /// <summary>
    /// Time passes between touching and letting go, so that the game sees the finger down before it
    /// sees it lifted.
    /// </summary>
    private void Click(Vector2 pixel)
    {
        _match.Engine.Input.Point(pixel);
        _match.Engine.Input.TouchDown(0, pixel);
        _match.Play(0.05);
        _match.Engine.Input.TouchUp(0);
        _match.Play(0.05);
    }
}
