/*
 * Checks the vector and number helpers, mostly at the edges where a rule has to decide. Angles are
 * in degrees, with yaw 0 along +Z and 90 along +X, and height plays no part in directions or
 * sectors. Results of trigonometry are compared with a small tolerance, for vectors through Near.
 */
using System.Numerics;

public class MathsTests
{
    private static readonly Vector3 s_diagonal = new(0.70710677f, 0, 0.70710677f);

    /// <summary>
    /// Straight back is 180 and never -180, even with a negative zero for x. A direction with no
    /// horizontal part gives 90.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 90)]
    [InlineData(0, 0, -1, 180)]
    [InlineData(-0f, 0, -1, 180)]
    [InlineData(-1, 0, 0, -90)]
    [InlineData(0, 5, 0, 90)]
    [InlineData(1, 9, 1, 45)]
    public void A_direction_has_a_yaw_that_leads_back_to_it(float x, float y, float z, float yaw)
    {
        Vector3 direction = new(x, y, z);
        Assert.Equal(yaw, VectorEx.Yaw(direction), 1e-3f);
        // A vertical direction has no way back from its yaw, so only the others are turned round
        // again.
        if (direction.YZero() != Vector3.Zero)
        {
            Near(Vector3.Normalize(direction.YZero()), VectorEx.FromYaw(yaw));
        }
    }

    [Fact]
    public void Points_go_into_a_place_and_back_and_no_number_turns_nothing()
    {
        Vector3 pivot = new(3, 1, -2);
        Vector3 local = new(0.5f, 2, 1.5f);
        Near(local, VectorEx.WorldToLocalPoint(pivot, 130, VectorEx.LocalToWorldPoint(pivot, 130, local)));
        Near(-Vector3.UnitZ, VectorEx.LocalToWorldVector(90, Vector3.UnitX));
        // With NaN as yaw the turn is left out and only the pivot is added, whereas FromYaw hands
        // the NaN on.
        Assert.Equal(pivot + local, VectorEx.LocalToWorldPoint(pivot, float.NaN, local));
        Assert.True(VectorEx.IsNaN(KoVectorEx.FromYaw(float.NaN)));
    }

    /// <summary>
    /// A small push counts as none. The eight sectors are not equally wide: (1, 0.5) is 26.6
    /// degrees off the X axis and still gives X, while (1, 0.8) at 38.7 gives the diagonal.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 0.2f, 0, 0)]
    [InlineData(1, 0.5f, 1, 0)]
    [InlineData(1, 0.8f, 0.7071f, 0.7071f)]
    [InlineData(-0.1f, -1, 0, -1)]
    public void A_stick_gives_eight_directions(float x, float z, float toX, float toZ)
        => Near(new Vector3(toX, 0, toZ), VectorEx.To8Dir(new Vector3(x, 3, z)));

    [Fact]
    public void Even_directions_and_angles_follow_their_rules_at_the_edges()
    {
        Near(Vector3.UnitZ, VectorEx.ToXZDir(Vector3.UnitZ, 4));
        // With four directions (1, 0, 1) lies exactly between Z and X, and X wins. With eight it
        // has a direction of its own.
        Near(Vector3.UnitX, VectorEx.ToXZDir(new Vector3(1, 0, 1), 4));
        Near(s_diagonal, VectorEx.ToXZDir(new Vector3(1, 0, 1), 8));
        Assert.Equal(270, VectorEx.Angle0to360(Vector3.UnitZ, -Vector3.UnitX), 1e-3f);
        Assert.Equal(90, VectorEx.Angle0to360(Vector3.UnitZ, Vector3.UnitX), 1e-3f);
        Assert.Equal(180, VectorEx.SignedAngle(Vector3.UnitZ, -Vector3.UnitZ), 1e-3f);
        Assert.Equal(
            (0, 90), (VectorEx.Angle2(Vector3.Zero, Vector3.UnitX), VectorEx.SignedAngle(Vector3.Zero, Vector3.UnitX)));
    }

    /// <summary>
    /// The rim belongs to the sector, its sides do not: an opening of 90 reaches 45 to each side,
    /// and (1, 1) lies just on that. The tip itself behaves as if it were 90 degrees off, so it is
    /// outside at 170 (85 a side) and inside at 190 (95).
    /// </summary>
    [Theory]
    [InlineData(0, 2, 90, true)]
    [InlineData(0, 2.01f, 90, false)]
    [InlineData(1, 1, 90, false)]
    [InlineData(1, 1.01f, 90, true)]
    [InlineData(0, 0, 170, false)]
    [InlineData(0, 0, 190, true)]
    public void A_sector_has_a_rim_and_two_sides(float x, float z, float opening, bool isInside)
    {
        Vector3 tip = new(4, 1, 4);
        Assert.Equal(isInside, VectorEx.PointInArc(tip, 2, opening, 0, tip + new Vector3(x, 7, z)));
    }

    [Fact]
    public void Single_numbers()
    {
        // As a float, 0.1 is slightly more than a tenth, so only nine of them fit into 1. A
        // negative number gives 0, and so does a unit of 0.
        Assert.Equal((2.5f, 0.9000001f, 0f),
            (MathEx.TruncateByUnit(2.5f, 0.5f), MathEx.TruncateByUnit(1, 0.1f), MathEx.TruncateByUnit(-1, 1)));
        Assert.Equal(0, MathEx.TruncateByUnit(5, 0));
        Assert.Equal((true, false), (MathEx.Approximately(0, 0.0001f), MathEx.Approximately(1, 1.0001f)));
    }

    private static void Near(Vector3 wanted, Vector3 found)
        => Assert.True(Vector3.Distance(wanted, found) < 1e-4f, $"{found} instead of {wanted}");
}
