using Sideline;
using Zanra;

/// <summary>The bars that stand over a player: the gauge of his charged shot, and countdowns.</summary>
public sealed class BarSignTests : IDisposable
{
    private const int Salvo = 25;

    private readonly HeadlessMatch _match = new(players: [Salvo, 14, 2, 23, 30, 35]);

    public BarSignTests()
    {
        _match.Begin(_match.User);
        foreach (Character other in Character.GetAll().Where(player => player != _match.User))
        {
            _match.Bench(other, -6, 2);
        }

        _match.Place(_match.User, 0, 7);
        _match.Play(0.3);
    }

    public void Dispose() => _match.Dispose();

    [Fact]
    public void The_gauge_fills_while_the_button_is_held_and_the_caption_names_the_grade()
    {
        VimorChargeShot shot = _match.User.skill.GetZanraBehaviour<VimorChargeShot>()!;
        (UIVimorChargeShotGauge gauge, UIVimorChargeShotText text) = (shot.uiGauge!, shot.uiText!);
        Assert.False(gauge.Object.Active || text.Object.Active);

        _match.User.skill.vimor!.Maximize();
        _match.Engine.Input.Press(HeadlessMatch.Special);
        _match.Play(0.62);
        Assert.Equal((true, false), (gauge.Object.Active, text.Object.Active));
        gauge.Object.GetInChildren<Sign>()!.LayOut();
        Box perfect = gauge.layoutElements[2].Box;
        Assert.InRange(gauge.slider.Box.Bottom - (gauge.slider.Box.H * gauge.slider.Value), perfect.Y, perfect.Bottom);

        _match.Engine.Input.Release(HeadlessMatch.Special);
        _match.Play(0.05);
        Assert.Equal((true, "perfect"), (text.Object.Active, text.image.Drawing!.Name));
        Assert.InRange(shot.CalculateProbability() - shot.stat.GetShootPercent(shot.charBehavID, 0, 0), 15, 30);
        _match.Play(1.05);
        Assert.False(gauge.Object.Active || text.Object.Active);
    }

    [Fact]
    public void A_countdown_drains_and_leaves_and_ends_at_once_with_the_ball()
    {
        SceneObject sign = _match.User.effect.PlayForDuration("uiState_vimor_rage", 1)!;
        _match.Play(0.5);
        Bar bar = sign.Get<UISliderAnimation>()!.slider!;
        Assert.Equal(0.5, bar.Value, 0.05);
        Color? early = bar.Tint;
        _match.Play(0.3);
        Assert.NotEqual(early, bar.Tint);
        _match.Play(0.25);
        Assert.True(sign.Active);
        _match.Play(0.3);
        Assert.False(sign.Active);

        sign.Get<UISliderAnimation>()!.resetStateChange = true;
        _match.User.effect.PlayForDuration("uiState_vimor_rage", 5);
        _match.Throw(_match.User, goalIn: false);
        Assert.False(sign.Active);
    }
}
