/*
 * Checks the calculations behind the ball without playing a match: when a BallState counts as
 * loose, where a flight gets its rebound, how shots and passes are fitted to real hands, and how
 * RingDetour leads the ball round the ring. An Engine is made for each test and disposed after it.
 * Flight builds the recordings from a few keys, so the expected positions can be worked out by
 * hand.
 */
using System.Numerics;
using Zanra;
using Event = Zanra.BallAnimation.Event;
using ID = Zanra.BallBehaviour.ID;

/// <summary>What ball states and recorded flights answer by themselves.</summary>
public sealed class BallRecordTests : IDisposable
{
    private readonly Sideline.Engine _engine = new();

    public void Dispose() => _engine.Dispose();

    /// <summary>
    /// The state starts at 8 and its loseballTime is 10. A missed shot is loose from 10 on, or
    /// already at 9.99 when last is true; a scoring one is not loose even at 10. A ball under
    /// physics counts from its own start at 8, and an owned one is not loose at 10 either.
    /// </summary>
    [Theory]
    [InlineData(ID.SHOOT, false, 9.99f, true, true)]
    [InlineData(ID.SHOOT, false, 9.99f, false, false)]
    [InlineData(ID.SHOOT, false, 10, false, true)]
    [InlineData(ID.SHOOT, true, 10, true, false)]
    [InlineData(ID.PASS, false, 10, true, true)]
    [InlineData(ID.OWNED, false, 10, true, false)]
    [InlineData(ID.PHYSICS, false, 7.9f, false, false)]
    [InlineData(ID.PHYSICS, false, 8, false, true)]
    public void A_ball_is_loose_when_nobody_holds_it_and_no_shot_scores(
        ID behaviour, bool goalIn, float time, bool last, bool expected)
    {
        BallState state = new() { behaviour = behaviour, time = 8, loseballTime = 10, goalIn = goalIn };
        Assert.Equal(expected, state.IsLooseBall(time, last));
    }

    [Fact]
    public void A_miss_can_be_caught_right_after_its_highest_place_since_the_last_touch()
    {
        // The keys are time, height and z. The ball is highest, at 5, after 2 s, so the rebound
        // belongs to the next key, at 3 s.
        BallAnimation flight = Flight((0, 2, 0), (1, 3, 5), (2, 5, 6), (3, 4, 7), (4, 0.12f, 8));
        flight.AddEvent(1, Event.RimCollision);
        flight.AddEvent(4, Event.GroundCollision);

        Assert.Equal(3, flight.ReboundEvent!.time);
        // Asking again must hand back the same event. A second one would also show in the list
        // below, where Rebound may stand only once, between the rim at 1 s and the floor at 4 s.
        Assert.Same(flight.ReboundEvent, flight.ReboundEvent);
        Assert.Equal(
            [Event.RimCollision, Event.Rebound, Event.GroundCollision], flight.events.Select(moment => moment.name));

        // A flight that ends at its highest place has no key after it.
        BallAnimation rising = Flight((0, 1, 0), (1, 2, 0));
        Assert.Equal(1, rising.ReboundEvent!.time);
    }

    [Fact]
    public void A_ball_let_go_below_the_ring_goes_round_it_and_was_nowhere_else_before()
    {
        // The ball starts 0.2 m below the ring and rises at 4 m/s, so after 0.05 s it is about
        // level with it and has to be pushed aside. Before the release, at a negative time, there
        // must be no push.
        RingDetour detour = new(Basket.Rim + new Vector3(-0.1f, -0.2f, 0.3f), new Vector3(0, 4, 0), 0.5f);
        Assert.InRange(detour.At(0.05f).Length(), 0.05f, 0.5f);
        Assert.Equal(Vector3.Zero, detour.At(-0.03f));
    }

    /// <summary>Missed put-back dunks were swept sideways through the ring, or out and back, within three frames.</summary>
    [Theory]
    [InlineData(-0.01f, 0.04f)]
    [InlineData(-0.2f, 0.06f)]
    [InlineData(0.3f, 0.1f)]
    public void A_ball_let_go_at_the_rings_height_comes_out_by_the_top(float x, float z)
    {
        // From 2 cm below the ring, 4 m/s upwards brings the ball about 4 cm above it within 0.015
        // s. It clears the ring by itself, so the detour must stay zero.
        RingDetour detour = new(Basket.Rim + new Vector3(x, -0.02f, z), new Vector3(-4, 4, 0), 0.05f);
        Assert.Equal(Vector3.Zero, detour.At(0.015f));
    }

    [Fact]
    public void A_recorded_flight_joins_its_path_at_the_ring_and_a_chipout_never_does()
    {
        BallAnimation flight = Flight((0, 2, 0), (1, 3, 5), (2, 0.12f, 6));
        flight.AddEvent(1, Event.RimCollision);
        // The hand is (0.5, 0.5, 0) away from the recorded start. This offset shrinks evenly until
        // the rim hit at 1 s: at 0.5 s half of it is added to the recorded (0, 2.5, 2.5), which
        // gives (0.25, 2.75, 2.5).
        Vector3 hand = new(0.5f, 2.5f, 0);
        Assert.Equal(hand, flight.GetShootBallPosition(0, hand));
        Assert.Equal(new Vector3(0.25f, 2.75f, 2.5f), flight.GetShootBallPosition(0.5f, hand));
        Assert.Equal(new Vector3(0, 3, 5), flight.GetShootBallPosition(1, hand));

        // A chipout keeps the whole offset, so at 1 s (0, 3, 5) becomes (0.5, 3.5, 5).
        flight.type = BallBehaviour.Type.CHIPOUT;
        Assert.Equal(new Vector3(0.5f, 3.5f, 5), flight.GetShootBallPosition(1, hand));
    }

    [Fact]
    public void A_pass_begins_and_ends_in_the_real_hands()
    {
        // The recording lies near z = 100, far from the hands, so only its shape can be used.
        // Halfway it rises 0.5 above its ends; the hands are at 1.35 on average, which makes about
        // 1.85. GetPosition takes the share of the way, from 0 to 1, although the recording lasts
        // 2 s.
        BallAnimation flight = Flight((0, 1, 100), (1, 1.5f, 103), (2, 1, 106));
        (Vector3 from, Vector3 to) = (new Vector3(2, 1.3f, 3), new Vector3(-3, 1.4f, 7));
        PassPath path = new(flight, from, to);
        foreach (bool onArc in (bool[])[true, false])
        {
            Assert.True(Vector3.Distance(from, path.GetPosition(0, onArc, true)) < 0.001f);
            Assert.True(Vector3.Distance(to, path.GetPosition(1, onArc, true)) < 0.001f);
            Assert.InRange(path.GetPosition(0.5f, onArc, true).Y, 1.8f, 1.9f);
        }
    }

    [Theory]
    [InlineData(12.1f, 12.1f, false)]
    [InlineData(11, 13.5f, false)]
    [InlineData(9, 9, true)]
    public void A_lob_flies_below_the_basket_and_not_through_it(float fromZ, float toZ, bool isHigh)
    {
        BallAnimation lob = Flight((0, 1.2f, 100), (0.5f, 2.5f, 104.5f), (1, 0.95f, 109));
        PassPath path = new(lob, new Vector3(-4, 1.9f, fromZ), new Vector3(4, 1.4f, toZ));
        // The greatest height of the ball's centre at which its top still stays under the lower
        // end of the net. The pass at z = 9 is clear of the basket and may fly higher.
        float below = Basket.Rim.Y - Basket.NetLength - BallMeasures.Radius;
        Assert.Equal(isHigh, path.GetPosition(0.5f, onArc: true, isLifted: true).Y > below);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.2f, -0.1f)]
    [InlineData(0.1f, 0.25f)]
    public void A_ball_from_right_below_the_ring_goes_round_it(float x, float z)
    {
        const float Airtime = 0.9f;
        Sideline.RingSolid ring = new(Basket.Rim, Vector3.UnitY, Basket.RingRadius, Basket.Rod / 2);
        Vector3 hand = Basket.Rim + new Vector3(x, -0.5f, z);
        // Aimed from below at the middle of the ring, the plain path would take the ball up
        // against or through it; the detour has to prevent that.
        Vector3 velocity = Ballistics.LaunchVelocity(hand, Basket.Rim, Airtime);
        RingDetour detour = new(hand, velocity, Airtime);
        for (float time = 0; time <= Airtime; time += 0.01f)
        {
            Vector3 ball = Ballistics.Position(hand, velocity, time) + detour.At(time);
            // The ball may sink at most 3 cm into the ring's rod.
            Assert.True(ring.To(ball).Distance > BallMeasures.Radius - 0.03f,
                $"After {time} s it is {ring.To(ball).Distance} m from the ring.");
        }

        // With no push at either end, the ball leaves the hand and reaches the rim on its plain
        // path. The ends are checked apart because the summed steps of the loop need not hit
        // Airtime exactly.
        Assert.Equal(Vector3.Zero, detour.At(0));
        Assert.Equal(Vector3.Zero, detour.At(Airtime));
    }

    /// <summary>
    /// The keys lie at x = 0, so an x in a shot's position can only come from the offset of the
    /// hand.
    /// </summary>
    private static BallAnimation Flight(params (float Time, float Y, float Z)[] keys)
    {
        BallAnimation flight = new();
        foreach ((float time, float y, float z) in keys)
        {
            flight.AddKey(time, new Vector3(0, y, z), Quaternion.Identity);
        }

        return flight;
    }
}
