using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Passes from hand to hand. The game turns them, moves both ends to the real hands and never lowers the path, so they
/// are recorded no higher than hands can be, and far from the origin, where the arc between the two shifts is a line.
/// </summary>
internal sealed class PassMaker(RecipePart part)
{
    private static readonly Vector3 s_origin = new(0, 0, 100);
    private static readonly CourtArea s_field = new(-50, 50, 50, 150);

    private readonly float _from = part.Need("hands").Float(0);
    private readonly float _to = part.Need("hands").Float(1);
    private readonly float _spin = part.Find("spin")?.Float(0) ?? 8;

    public List<BallAnimation> Make()
    {
        part.CheckWords("hands", "pace", "bounce", "spin", "variants", "pass");
        int variants = part.Find("variants")?.Int(0) ?? 1;
        List<BallAnimation> flights = [];
        foreach (RecipeLine row in part.All("pass"))
        {
            for (int variant = 0; variant < variants; variant++)
            {
                string name = variant == 0 ? row.Text(0) : $"{row.Text(0)}_{(char)('a' + variant)}";
                float slower = 1 + (0.07f * ((variant + 1) / 2) * (variant % 2 == 0 ? 1 : -1));
                Track track = part.Find("bounce") is { } bounce
                    ? Bounced(row, bounce.Float(0) * (1 + ((slower - 1) / 2)))
                    : Thrown(DistanceOf(row), slower);
                flights.Add(Scribe.Write(track, name, part.Type, Sector.Everywhere));
            }
        }

        return flights;
    }

    /// <summary>"pass NAME distances", with the recorded distance after it when it is not their middle.</summary>
    private static float DistanceOf(RecipeLine row) => row.Values.Length > 2 ? row.Float(2) : row.Extent(1).Middle;

    /// <summary>Throws again and again, each time corrected by the last miss.</summary>
    private Track Thrown(float distance, float slower)
    {
        RecipeLine pace = part.Need("pace");
        float time = MathF.Round((pace.Float(0) + (pace.Float(1) * distance)) * slower * 200) / 200;
        Vector3 from = s_origin + new Vector3(0, _from, 0);
        Vector3 to = s_origin + new Vector3(0, _to, distance);
        Thrower thrower = new(s_field, time);
        Track track = new();
        Vector3 velocity = Ballistics.LaunchVelocity(from, to, time);
        for (int correction = 0; correction < 6; correction++)
        {
            thrower.Throw(Launch(from, velocity), track);
            velocity += (to - track.Samples[^1].Position) / time;
        }

        return track;
    }

    /// <summary>
    /// Strikes the floor at a share of the way and is caught as it rises: the fastest throw that ends in the hands.
    /// </summary>
    private Track Bounced(RecipeLine row, float share)
    {
        const float CloseEnough = 0.03f;
        float distance = DistanceOf(row);
        Thrower thrower = new(s_field, 3);
        Vector3 from = s_origin + new Vector3(0, _from, 0);
        Track? best = null;
        float least = float.MaxValue;
        for (float speed = 13; speed > 2.5f && least > CloseEnough; speed -= 0.05f)
        {
            Vector3 down = new(0, BallMeasures.Radius - _from, share * distance);
            Track track = new();
            thrower.Throw(Launch(from, Ballistics.LaunchVelocity(Vector3.Zero, down, share * distance / speed)), track);
            int end = track.Samples.FindIndex(sample => sample.Position.Z >= s_origin.Z + distance);
            if (end < 0 || track.Hits.FindAll(hit => hit.Time < track.Samples[end].Time).Count != 1)
            {
                continue;
            }

            float miss = MathF.Abs(track.Samples[end].Position.Y - _to);
            if (miss < least - 0.005f)
            {
                track.Samples.RemoveRange(end + 1, track.Samples.Count - end - 1);
                track.Hits.RemoveRange(1, track.Hits.Count - 1);
                (best, least) = (track, miss);
            }
        }

        return best ?? throw new RecipeException(row.Number, $"No bounce pass reaches {distance} m.");
    }

    private FlyingBall Launch(Vector3 from, Vector3 velocity)
        => new() { Position = from, Velocity = velocity, Spin = new Vector3(-_spin, 0, 0) };
}
