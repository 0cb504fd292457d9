/*
 * Walks through the pages of the gallery scene in one run: the made objects, the courts with the
 * ball flights, and the sounds. The test changes the choosers as a visitor would and checks what
 * each one shows or plays.
 */
using System.Numerics;
using Sideline;
using Xunit;
using Zanra;

/// <summary>Plays "./play --scene gallery" without a window, page by page.</summary>
public sealed class GalleryTests
{
    [Fact]
    public void Every_page_shows_what_was_made()
    {
        using TestGame game = new();
        Scene.Load("Assets/Game/gallery.scene");
        game.Run(0.2);
        GalleryPages pages = Scene.Find<GalleryPages>()!;
        Assert.Equal(55, pages.Pages[0].GetInChildren<Gallery>()!.Object.Children.Length);

        game.Engine.Input.Press(Key.F2);
        game.Run(0.2);
        FlightChooser flights = Scene.Find<FlightChooser>()!;
        flights.Name.Text = "shoot";
        flights.Outcome.Value = 1;
        flights.Across.Value = 4;
        Assert.NotEmpty(flights.Offered);
        // The second outcome offers only flights that go in.
        Assert.All(flights.Offered, flight => Assert.True(flight.goalIn, flight.name));
        BallAnimation goal = flights.Ball.Flight!;
        // The flight begins within 1 unit of the chosen spot, measured on the floor.
        Assert.InRange(VectorEx.DistanceYZero(goal.startPosition, new Vector3(4, 0, flights.Ahead.Value)), 0, 1);
        Assert.Same(flights.Offered[0], goal);
        // Runs on to the moment of the goal, when the ball has to be over or under the rim, at
        // most 0.25 away on the floor plan.
        game.Run(goal.FindEvent(BallAnimation.Event.GoalIn)!.time);
        Assert.InRange(VectorEx.DistanceYZero(flights.Ball.Transform.Position, Basket.Rim), 0, 0.25f);

        DropDown courts = Scene.Find<CourtChooser>()!.Choice;
        for (int court = 0; court < courts.Options.Count; court++)
        {
            courts.Value = court;
            game.Run(0.1);
            // Exactly one court may stand there, so choosing the next has to remove the last.
            Assert.Single(pages.Pages[1].Children.ToArray(), child => child.Name == "Court");
        }

        pages.Tabs[2].Click();
        game.Run(0.2);
        Assert.False(pages.Pages[1].Active);
        SoundChooser sounds = Scene.Find<SoundChooser>()!;
        Assert.InRange(sounds.Rows.Count, 50, int.MaxValue);
        foreach (Button row in sounds.Rows)
        {
            row.Click();
            Assert.True(sounds.Get<SoundSource>()!.IsPlaying, row.Text);
        }
    }
}
