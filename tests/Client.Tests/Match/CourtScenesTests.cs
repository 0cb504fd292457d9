using Sideline;
using Zanra;

/// <summary>
/// A match waits for its court: one that chance can choose but nobody built would keep it waiting for ever.
/// </summary>
public sealed class CourtScenesTests
{
    [Fact]
    public void Every_court_that_chance_chooses_can_be_played_on_and_seen()
    {
        using TestGame game = new();
        uint[] courts = [.. Enumerable.Range(0, 100).Select(_ => PublicGameData.GetRandGameStage()).Distinct()];

        foreach (uint court in courts)
        {
            Scene.Load($"Assets/ZanraGame/Scenes/Stage{court:d3}.scene");
            game.Run(0.1);

            Drawables seen = game.Engine.Drawables;
            Assert.True(Stage.Instance != null, $"Court {court} has no rules.");
            Assert.NotNull(Assert.Single(seen.Floors).Picture);
            Assert.Single(seen.Moods);
            Assert.All(seen.Scenery, scenery => Assert.NotNull(scenery.Mesh));
        }

        Assert.Equal(3, courts.Length);
    }
}
