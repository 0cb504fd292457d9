using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Proves that whoever may ask for a flight gets one: from everywhere on the court, for both outcomes and every chance.
/// A match that found none would have to show a wrong one.
/// </summary>
internal sealed class FlightProof(Court court, IReadOnlyList<BallAnimation> flights)
{
    private const float PlaceStep = 0.25f;

    /// <summary>What a flight may cut into the basket before it counts as seen.</summary>
    private const float Visible = -0.025f;

    /// <summary>Every so many places the flights are also played.</summary>
    private const int PlayedPlaces = 7;

    private static readonly float[] s_heights = [2.0f, 2.4f, 2.8f, 3.2f];

    /// <summary>Checks one "covers TYPE reach" line and answers what the flights are like.</summary>
    public string Check(RecipeLine covers)
    {
        BallBehaviour.Type type = covers.Name<BallBehaviour.Type>(0);
        float reach = covers.Float(1);
        BallAnimation[] asked = [.. flights.Where(flight => flight.type == type && flight.level <= 1)];
        bool[] outcomes = type == BallBehaviour.Type.PASS_ALLEYOOP ? [false] : [true, false];
        Vector3[] places = [.. court.Players.Places(PlaceStep).Where(place => Basket.FlatDistance(place) <= reach)];
        (int found, int played, int seen) = (0, 0, 0);
        Parallel.For(0, places.Length, i =>
        {
            foreach (bool scores in outcomes)
            {
                BallAnimation[] fitting =
                    [.. asked.Where(flight => flight.goalIn == scores && flight.InsideShootArc(places[i]))];
                Interlocked.Add(ref found, fitting.Length);
                RequireEveryChance(covers, places[i], scores, fitting);
                if (i % PlayedPlaces == 0 && covers.Values.Length == 2)
                {
                    (int all, int clipped) = Play(fitting, places[i]);
                    Interlocked.Add(ref played, all);
                    Interlocked.Add(ref seen, clipped);
                }
            }
        });
        string clips = played > 0 ? $", {100f * seen / played:0.0} % of them seen to cut into the basket" : "";
        return $"{type}: {asked.Length} flights, {(float)found / (places.Length * outcomes.Length):0.0} for every place and outcome{clips}.";
    }

    private static void RequireEveryChance(RecipeLine covers, Vector3 place, bool scores, BallAnimation[] fitting)
    {
        for (int percent = 0; percent <= 100; percent++)
        {
            if (!Array.Exists(
                fitting, flight => flight.goalInPercentMin <= percent && percent <= flight.goalInPercentMax))
            {
                throw new RecipeException(
                    covers.Number,
                    $"A shot from {place.X:0.00} {place.Z:0.00} that {(scores ? "scores" : "misses")} with {percent} % finds no flight.");
            }
        }
    }

    private static (int All, int Clipped) Play(BallAnimation[] fitting, Vector3 place)
    {
        (int all, int clipped) = (0, 0);
        foreach (float height in s_heights)
        {
            Vector3 hand = place with { Y = height };
            if (Playback.HasOpenSky(hand))
            {
                all += fitting.Length;
                clipped += fitting.Count(flight => Playback.LeastGap(flight, hand) < Visible);
            }
        }

        return (all, clipped);
    }
}
