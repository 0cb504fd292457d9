using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>What a spectator remembers of a flight; two that share it would look like a repeat.</summary>
internal readonly record struct Look(float Airtime, float SecondHeight, Vector3 Landing)
{
    /// <summary>How far from the ring the ball lands.</summary>
    public float Carry => Basket.FlatDistance(Landing);

    public static Look Of(Track track)
    {
        Track.Hit landing = track.Hits.Find(hit => hit.Part == Part.Floor);
        float first = track.Scores ? track.GoalTime : track.Hits[0].Time;
        float height = 0;
        foreach (Track.Sample sample in track.Samples)
        {
            if (sample.Time > first && sample.Time < landing.Time)
            {
                height = MathF.Max(height, sample.Position.Y);
            }
        }

        return new Look(first, height, landing.Position);
    }

    public bool Resembles(Look other, float closeness)
    {
        float time = (Airtime - other.Airtime) / 0.035f;
        float height = (SecondHeight - other.SecondHeight) / 0.2f;
        float place = Vector3.Distance(Landing, other.Landing) / 0.35f;
        return (time * time) + (height * height) + (place * place) < closeness * closeness;
    }
}
