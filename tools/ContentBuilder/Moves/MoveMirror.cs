/*
 * Builds the mirror image of a move as a new Move and leaves the source as it was. Whatever
 * belongs to one side trades places (hand and foot tracks, the two lists of plants, the ball's
 * grips), and numbers with a sideways sense change their sign. Times, length, jumps, hops and
 * events pass unchanged. MoveReader calls Mirror for a "mirror" line and lets the rest of the file
 * build on the result.
 */
namespace Sideline.ContentBuilder;

/// <summary>Swaps left and right, so that every one-sided move is written once.</summary>
internal static class MoveMirror
{
    public static Move Mirror(Move source)
    {
        Move mirrored = new()
        {
            Name = source.Name,
            Length = source.Length,
            Loops = source.Loops,
            Twirls = source.Twirls,
            Fit = source.Fit,
            Hang = source.Hang,
        };
        foreach ((Channel channel, KeyTrack? track) in source.Tracks)
        {
            KeyTrack flipped = new();
            foreach ((float time, float[]? values) in track.Keys)
            {
                flipped.Add(time, Flip(channel, values));
            }

            mirrored.Tracks[OtherSide(channel)] = flipped;
        }

        // Foot 0 gets the plants of foot 1 and the other way round: a left plant at X 0.1 with
        // Turn 15 becomes a right one at X -0.1 with Turn -15, its times and Z kept.
        for (int foot = 0; foot < 2; foot++)
        {
            IEnumerable<Plant> plants = source.Plants[1 - foot].Select(plant => plant with
            {
                X = -plant.X,
                Turn = -plant.Turn,
                Pivot = -plant.Pivot,
            });
            mirrored.Plants[foot].AddRange(plants);
        }

        mirrored.Jumps.AddRange(source.Jumps);
        mirrored.Hops.AddRange(source.Hops);
        mirrored.Events.AddRange(source.Events);
        mirrored.BallHolds.AddRange(source.BallHolds.Select(hold => hold with
        {
            Grip = OtherSide(hold.Grip),
            Next = OtherSide(hold.Next),
        }));
        return mirrored;
    }

    private static Channel OtherSide(Channel channel) => channel switch
    {
        Channel.LHand => Channel.RHand,
        Channel.RHand => Channel.LHand,
        Channel.LFoot => Channel.RFoot,
        Channel.RFoot => Channel.LFoot,
        _ => channel,
    };

    private static BallGrip OtherSide(BallGrip grip) => grip switch
    {
        BallGrip.Left => BallGrip.Right,
        BallGrip.Right => BallGrip.Left,
        BallGrip.ShootingRight => BallGrip.ShootingLeft,
        BallGrip.ShootingLeft => BallGrip.ShootingRight,
        _ => grip,
    };

    private static float[] Flip(Channel channel, float[] values)
    {
        // Places in the array whose sign depends on the side. Root holds X, Z and turn, so 0 and 2
        // flip; a hand holds place, palm and fingers as three vectors in a row, whose X lie at 0,
        // 3 and 6. A channel not named here flips its first value only.
        ReadOnlySpan<int> sidewaysValues = channel switch
        {
            Channel.Root => [0, 2],
            Channel.Hips => [0, 3],
            Channel.Lean => [1, 2],
            Channel.Tilt => [1],
            Channel.LHand or Channel.RHand => [0, 3, 6],
            Channel.Grip => [],
            _ => [0],
        };
        // Flipped in a copy, as the array still belongs to the source's track.
        float[] flipped = (float[])values.Clone();
        foreach (int index in sidewaysValues)
        {
            flipped[index] = -flipped[index];
        }

        return flipped;
    }
}
