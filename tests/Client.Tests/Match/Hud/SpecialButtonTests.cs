using System.Numerics;
using Sideline;
using Zanra;

/// <summary>What the user sees of his special move: the button, the zone and the mark at the rim.</summary>
public sealed class SpecialButtonTests : IDisposable
{
    private const int Ridge = 5;
    private const int Thistle = 18;
    private const int Slant = 21;
    private const int Sparrow = 54;
    private const int Boulder = 55;

    private HeadlessMatch _match = null!;

    private Vimor Gauge => _match.User.skill.vimor!;

    private UIVimorButton Button => _match.Manager.ui.plays.controls!.vimorButton!;

    private SceneObject? ShownZone => Array.Find(Stage.Current.zone_obj, zone => zone.Active);

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Button_and_zone_light_up_with_the_gauge_and_a_touch_starts_the_move()
    {
        Begin(Thistle);
        Assert.Equal(("x0", "/800", false), (Button.amountText.Text, Button.consumptionText!.Text, Button.fx!.Active));
        Assert.NotNull(Button.iconImage!.Drawing);
        Assert.Null(ShownZone);

        Gauge.Maximize();
        _match.Play(0.3);
        Assert.Equal(("x1", "1,000", true), (Button.amountText.Text, Button.gaugeText.Text, Button.fx.Active));
        Assert.True(Button.restorationAnimator!.Object.Active);
        List<Vector3> corners = ShownZone!.Get<FloorPatch>()!.Corners;
        Assert.Equal(8.4f, corners.Max(corner => corner.Length()), 0.03f);
        Assert.Equal(7.5f, corners.Max(corner => corner.X), 0.03f);

        // With a defender before him the move would mostly miss, for all its show.
        _match.Place(_match.Opponent, 0, 8.5f);
        _match.Play(0.1);
        Assert.False(Button.fx.Active);
        Assert.True(Button.interactable);
        Assert.Equal((true, "MARKED"), (Button.condition!.Object.Active, Button.condition.Text));
        _match.Place(_match.Opponent, -7, 3);

        Button.button.Pressed.Raise(Vector2.Zero);
        _match.Play(0.3);
        Assert.Equal(CharacterBehaviour.ID.VimorRoseShot, _match.User.state.behaviour);
        Assert.False(Button.fx.Active);
        Assert.Null(ShownZone);
        Assert.True(UIVimorButton.isPressed);
        _match.Play(0.8);
        Assert.False(UIVimorButton.isPressed);
    }

    [Fact]
    public void The_button_says_where_a_move_works_that_could_be_paid_for()
    {
        Begin(Ridge);
        Assert.All(
            VimorTable.GetRowList(),
            move => Assert.NotEqual("", UIPlayHelper.ConditionOf((CharacterBehaviour.ID)move.charBehavID)));
        Assert.False(Button.condition!.Object.Active);
        Gauge.Maximize();
        _match.Play(0.1);
        Assert.Equal((true, "near the ring"), (Button.condition.Object.Active, Button.condition.Text));

        _match.GiveBall(_match.Opponent);
        _match.Play(0.1);
        Assert.False(Button.condition.Object.Active);
    }

    [Fact]
    public void A_gain_that_was_popping_up_is_gone_when_the_buttons_come_back()
    {
        Begin(Thistle);
        Gauge.Maximize();
        _match.Play(0.2);
        Assert.True(Button.restorationAnimator!.Object.Active);

        SceneObject controls = Button.Object.Parent!;
        controls.Active = false;
        _match.Play(0.1);
        controls.Active = true;
        _match.Play(0.1);
        Assert.False(Button.restorationAnimator.Object.Active);
    }

    [Fact]
    public void The_button_follows_a_change_of_move()
    {
        Begin(Thistle);
        string name = Button.skillNameText!.Text;
        Gauge.Change(CharacterBehaviour.ID.VimorBlueRoseShot);
        Assert.NotEqual(name, Button.skillNameText.Text);
    }

    [Fact]
    public void The_mark_at_the_rim_points_at_the_player_while_he_can_pay_and_holds_the_ball()
    {
        Begin(Slant);
        SceneObject mark = _match.User.skillIndicator!.Object;
        Assert.False(mark.Active);

        _match.Place(_match.User, 4, Basket.Rim.Z);
        Gauge.Maximize();
        _match.Play(0.1);
        Assert.True(mark.Active);
        Assert.Equal(
            0, Vector3.Distance(new Vector3(2, 0, Basket.Rim.Z), mark.Transform.ToWorld(2 * Vector3.UnitY)), 0.1f);

        _match.GiveBall(_match.Opponent);
        _match.Play(0.1);
        Assert.False(mark.Active);
    }

    [Fact]
    public void Beside_his_partner_the_mark_shows_the_way_on_which_he_can_lift_her()
    {
        _match = new HeadlessMatch(mode: QuickStart.GameMode._2v2, players: [Boulder, Sparrow, 2, 23, 30, 35]);
        _match.Begin(_match.User);
        _match.Bench(_match.Opponent, -7, 3);
        _match.Bench(_match.Mate, 0, 7);
        SceneObject mark = _match.User.skillIndicator!.Object;
        Gauge.Maximize();
        _match.Play(0.1);
        Assert.False(mark.Active);

        _match.Mate.skill.vimor!.Maximize();
        _match.GiveBall(_match.Mate);
        _match.Play(0.1);
        Assert.True(mark.Active);
    }

    [Fact]
    public void The_mark_at_the_rim_follows_the_option_at_once()
    {
        Begin(Slant);
        SceneObject mark = _match.User.skillIndicator!.Object;
        UIInMatchOptions options = _match.Manager.ui.option!;
        Gauge.Maximize();
        _match.Play(0.1);
        Assert.True(mark.Active);

        options.OnVimorToggleValueChanged(false);
        Assert.False(mark.Active);

        options.OnVimorToggleValueChanged(true);
        Assert.True(mark.Active);
    }

    private void Begin(int player)
    {
        _match = new HeadlessMatch(players: [player, 14, 2, 23, 30, 35]);
        _match.Begin(_match.User);
        _match.Bench(_match.Opponent, -7, 3);
        _match.Place(_match.User, 0, 7);
        _match.Play(0.3);
    }
}
