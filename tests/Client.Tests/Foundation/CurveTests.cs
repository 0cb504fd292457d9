/*
 * Checks the curve types against values that can be worked out by hand. The straight ones mix two
 * neighbouring keys, the smooth ones must meet their keys at any speed, and Curve has rules for
 * times outside its keys. No engine is needed, since each curve is built and read within its test.
 */
using System.Numerics;
using Sideline;

public class CurveTests
{
    [Fact]
    public void Straight_curves_hold_their_ends_and_run_straight_between_their_keys()
    {
        Vector3CurveNew way = new();
        Assert.Equal(Vector3.Zero, way.Evaluate(1));
        foreach (int second in (int[])[0, 1, 2])
        {
            way.AddKey(second, new Vector3(second * second, 0, 0));
        }

        // The keys are 0, 1 and 4 at seconds 0, 1 and 2. Second 1.5 lies halfway between 1 and 4
        // and gives 2.5, while -1 and 3 get the end values.
        Assert.Equal([0, 0.5f, 2.5f, 4, 4], new[] { -1, 0.5f, 1.5f, 2, 3 }.Select(time => way.Evaluate(time).X));
        QuaternionCurveNew turn = new();
        turn.AddKey(0, Quaternion.Identity);
        turn.AddKey(1, new Quaternion(0, 1, 0, 0));
        // The parts are averaged one by one and not brought back to length 1, which would give
        // 0.7071 instead of 0.5.
        Assert.Equal(new Quaternion(0, 0.5f, 0, 0.5f), turn.Evaluate(1, 0.5f));
    }

    [Fact]
    public void Smooth_curves_pass_through_their_keys_at_every_speed()
    {
        Vector3Curve way = new() { scale = new Vector3(1, 0.5f, 0) };
        Vector3[] points = [Vector3.Zero, new(1, 4, 9), new(1, 0, 0), new(3, 2, 5)];
        for (int i = 0; i < points.Length; i++)
        {
            Assert.Equal(i, way.AddKey(i, points[i]));
        }

        // At speed 2, key 3 is due at 1.5 seconds. Going back to 1 after 2 shows that nothing of
        // the earlier speed sticks.
        foreach (float speed in (float[])[1, 2, 1, 0.5f])
        {
            // The scale is applied to what is read: the key (1, 4, 9) comes out as (1, 2, 0).
            Assert.Equal(
                points.Select(point => point * way.scale), points.Select((_, i) => way.EvaluateEx(i / speed, speed)));
        }

        Assert.Equal((3, way.GetKeyValues()[3]), (way.duration, way.Evaluate(99)));
        way.SetCurveY(Curve.Line(0, 1, 1, 1));
        way.SetCurveZ(Curve.Line(0, 1, 1, 1));
        Assert.Equal((0.5f, 0), (way.Evaluate(0.3f).Y, way.Evaluate(0.3f).Z));
    }

    [Fact]
    public void A_rotation_that_was_read_before_it_had_keys_stays_none()
    {
        QuaternionCurve turn = new();
        Assert.Equal(Quaternion.Identity, turn.Evaluate(0));
        turn.AddKey(0, new Quaternion(0, 1, 0, 0));
        Assert.Equal((Quaternion.Identity, new Quaternion(0, 1, 0, 0)), (turn.Evaluate(0), turn.Evaluate(0, 1)));
    }

    /// <summary>
    /// The line's value equals its time from 0 to 1. Repeat turns 2.25 into 0.25, and Mirror runs
    /// back from 1, so 1.25 gives 0.75.
    /// </summary>
    [Theory]
    [InlineData(CurveEnd.Hold, 2.25f, 1)]
    [InlineData(CurveEnd.Repeat, 2.25f, 0.25f)]
    [InlineData(CurveEnd.Mirror, 1.25f, 0.75f)]
    [InlineData(CurveEnd.Mirror, -0.25f, 0.25f)]
    public void A_curve_goes_on_as_it_was_told(CurveEnd end, float time, float value)
    {
        Curve line = Curve.Line(0, 0, 1, 1);
        line.Before = end;
        line.After = end;
        Assert.Equal(value, line.At(time), 1e-5f);
    }

    /// <summary>
    /// Halfway, the four points weigh 1/8, 3/8, 3/8 and 1/8, so x is 4 * 3/8 = 1.5 and z is 8 * 1/8
    /// = 1.
    /// </summary>
    [Fact]
    public void Four_points_pull_a_curve()
        => Assert.Equal(new Vector3(4 * 0.375f, 0, 1),
            Bezier.BezierCurve(Vector3.Zero, new(4, 0, 0), Vector3.Zero, new(0, 0, 8), 0.5f));
}
