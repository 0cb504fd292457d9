/*
 * Checks how the special-move gauge fills, pays and reports. The constructor empties it and then
 * records the two events that tell of amounts and of crossing the price of the move, and the tests
 * compare those lists with the gauge itself. Offline the client does the counting; after
 * MatchServer.TakeOver it just accepts figures.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>The special-move gauge of a player whose moves are the shooting buffs.</summary>
public sealed class GaugeTests : IDisposable
{
    private const int Copper = 27;

    private readonly HeadlessMatch _match = new(players: [Copper, 14, 2, 23, 30, 35]);
    private readonly List<float> _changes = [];
    private readonly List<bool> _crossings = [];

    public GaugeTests()
    {
        _match.Bench(_match.Opponent, -7, 3);
        _match.Begin(_match.User);
        // Emptied before the handlers are attached, so both lists start without an entry.
        Gauge.SetGauge(0, false);
        Gauge.onVimorGaugeChanged += _changes.Add;
        Gauge.onVimorConsumableChanged += _crossings.Add;
    }

    private Vimor Gauge => _match.User.skill.vimor!;

    public void Dispose() => _match.Dispose();

    [Fact]
    public void Time_fills_the_gauge_in_silence_and_a_deed_is_told_at_its_full_size()
    {
        _match.Play(0.1);
        float before = Gauge.gauge;
        _match.Play(2);
        Assert.Equal(2 * Gauge.restoration, Gauge.gauge - before, 0.5f);
        Assert.Empty(_changes);

        // There is room for 1 only, yet the deed is told as 75. The steal that follows finds the
        // gauge full and is not told.
        Gauge.SetGauge(Gauge.maximum - 1, false);
        Gauge.Restore(75, false, true);
        Gauge.Restore(Vimor.Action.Steal);
        Assert.Equal([75], _changes);
        Assert.True(Gauge.isFull);
    }

    [Fact]
    public void The_button_starts_the_move_only_when_the_gauge_can_pay_and_it_pays_once()
    {
        _match.Hold(HeadlessMatch.Special, 0.2);
        Assert.False(Gauge.ready || _match.User.IsBuffActive(CharacterBuff.ID.VimorRageShot));

        Gauge.SetGauge(Gauge.current.consumption, false);
        _match.Play(0.1);
        Assert.True(Gauge.ready);
        _match.Hold(HeadlessMatch.Special, 0.2);
        Assert.True(_match.User.IsBuffActive(CharacterBuff.ID.VimorRageShot));
        Assert.False(Gauge.ready);
        Assert.Equal([-Gauge.current.consumption], _changes);
        // True when the gauge was set to the price, false when the move had paid it.
        Assert.Equal([true, false], _crossings);
    }

    [Fact]
    public void Online_only_the_match_server_moves_the_gauge()
    {
        MatchServer.TakeOver(GameMode.MULTI_1ON1);
        Gauge.Restore(Vimor.Action.Block);
        _match.Play(0.5);
        Assert.Equal(0, Gauge.gauge);

        // The server's 900 is taken as it stands and its change of 60.7 is told as 60, without the
        // fraction. Consume then takes nothing.
        Gauge.SetGauge(0, 900, 60.7f);
        Gauge.Consume(ID.VimorRageShot);
        Assert.Equal(900, Gauge.gauge);
        Assert.Equal([60], _changes);
        Assert.Equal([true], _crossings);
    }
}
