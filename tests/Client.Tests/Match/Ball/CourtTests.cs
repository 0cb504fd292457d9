/*
 * Compares the court built from the stage template with the measures in Basket, and checks what
 * Stage says of places: inside or outside the three point line, behind the rim, in the post zone.
 * The constructor adds a GameManager and a copy of the stage, both disabled, and calls
 * SetStageData itself before a test asks anything.
 */
using System.Numerics;
using Sideline;
using Zanra;

/// <summary>The court of the templates: its measures, and what they say of places.</summary>
public sealed class CourtTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Stage _court;

    public CourtTests()
    {
        new SceneObject("Match").Add<GameManager>(match => match.Enabled = false);
        _court = AssetBundleLoader.LoadPrefab("Assets/ZanraGame/Res/Courts/Stage.template")!.Copy<Stage>();
        _court.Enabled = false;
        _court.SetStageData();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_ball_meets_the_basket_where_the_flights_have_it()
    {
        // The basket as the constants in Basket describe it: ring, bracket, board and post. It is
        // the measure for the colliders of the template.
        Solid[] recorded =
        [
            new RingSolid(
                Basket.Rim, Vector3.UnitY, Basket.RingRadius, Basket.Rod / 2) { Surface = Basket.RingSurface },
            BoxOf(Basket.BracketLow, Basket.BracketHigh, Basket.RingSurface),
            BoxOf(Basket.BoardLow, Basket.BoardHigh, Basket.BoardSurface),
            BoxOf(Basket.PostLow, Basket.PostHigh, Basket.BoardSurface),
        ];
        Solid[] built =
        [
            .. _court.Object.GetAllInChildren<Collider>()
                .Where(collider => collider.Object.Layer == Layer.Parse("Basket")).Select(collider => collider.Solid),
        ];

        // An extra collider far from the places tried below would go unnoticed without this count.
        Assert.Equal(recorded.Length, built.Length);
        Chance chance = new(3);
        for (int i = 0; i < 300; i++)
        {
            // For each of 300 places round the rim, the nearest solid of either set must be
            // equally far, to a millimetre, and have the same surface. Comparing the nearest ones
            // makes the order of the two lists irrelevant.
            Vector3 place = Basket.Rim
                + new Vector3(chance.Range(-1.5f, 1.5f), chance.Range(-1f, 1.5f), chance.Range(-1f, 2.5f));
            Solid expected = recorded.MinBy(solid => solid.To(place).Distance)!;
            Solid found = built.MinBy(solid => solid.To(place).Distance)!;
            Assert.Equal(expected.To(place).Distance, found.To(place).Distance, 0.001f);
            Assert.Equal(expected.Surface, found.Surface);
        }
    }

    /// <summary>
    /// The pairs close in on the line from both sides: at x = 0 it runs between z = 4.8 and 4.9,
    /// and at z = 11 between x = 6.6 and 6.8.
    /// </summary>
    [Theory]
    [InlineData(0, 4.9f, true)]
    [InlineData(0, 4.8f, false)]
    [InlineData(6.6f, 11, true)]
    [InlineData(6.8f, 11, false)]
    [InlineData(-5, 6.9f, true)]
    [InlineData(-5, 6.7f, false)]
    [InlineData(0, 13.6f, true)]
    public void The_three_point_line_is_where_it_is_painted(float x, float z, bool isInside)
    {
        Vector3 place = new(x, 1, z);
        Assert.Equal(isInside, _court.IsInsideThreePointLine(place));
        Assert.Equal(isInside, _court.IsInsideThreePointLinebyCalc(place));
        // The distance is positive on both sides of the line, and found tells which side it is. It
        // is measured along the floor, so the height of 1 m does not count.
        float distance = _court.CalcDistanceFromThreePointLine(place, out bool found, out Vector3 line);
        Assert.Equal(isInside, found);
        Assert.InRange(distance, 0.01f, 8);
        Assert.Equal(distance, VectorEx.DistanceYZero(place, line), 0.001f);
    }

    /// <summary>
    /// A place outside moves to the line, from z = 1 to 4.84 or from x = 7.4 to 6.7; one inside, at
    /// z = 9, stays. Results are rounded to centimetres before they are compared.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 4.84f)]
    [InlineData(0, 9, 0, 9)]
    [InlineData(7.4f, 12.08f, 6.7f, 12.08f)]
    public void Who_may_not_leave_the_line_is_pulled_onto_it(float x, float z, float toX, float toZ)
    {
        Vector3 bound = _court.ZBoundInside3PointLine(null, new Vector3(x, 0, z));
        Assert.Equal(new Vector3(toX, 0, toZ), new Vector3(MathF.Round(bound.X, 2), 0, MathF.Round(bound.Z, 2)));
    }

    [Fact]
    public void Behind_the_basket_is_where_the_rim_looks()
    {
        Assert.True(_court.IsBehideRim(new Vector3(1, 0, 13)));
        Assert.False(_court.IsBehideRim(new Vector3(1, 0, 11)));
        // The post zone begins between z = 10 and 10.1, and a height of 3 m does not take a place
        // out of it.
        Assert.True(Stage.IsPostzone(new Vector3(0, 3, 10.1f)));
        Assert.False(Stage.IsPostzone(new Vector3(0, 0, 10)));
    }

    /// <summary>
    /// BoxSolid wants the middle and the full size, so the two corners are converted: from 1 to 3
    /// along an axis gives middle 2 and size 2.
    /// </summary>
    private static BoxSolid BoxOf(Vector3 low, Vector3 high, Surface surface)
        => new((low + high) / 2, high - low, Quaternion.Identity) { Surface = surface };
}
