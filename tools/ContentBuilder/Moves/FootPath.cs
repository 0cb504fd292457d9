using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>Where an ankle is, which way the foot points and how far its heel is up (degrees).</summary>
internal readonly record struct Footing(Vector3 Ankle, float Yaw, float Pitch, bool IsPlanted);

/// <summary>
/// The way of one foot through a move. Between two plants it swings freely, through its keys if it has any; while
/// planted it cannot move, only its heel can rise. The hips are needed to know when it must.
/// </summary>
internal sealed class FootPath(
    HumanSkeleton skeleton,
    Move move,
    RootPath root,
    int foot,
    Func<float, Vector3> hipJointAt)
{
    private const float StepHeight = 0.10f;
    private const float StepPitch = 18;
    private const float JumpPitch = 38;
    private const float Clearance = 0.03f;
    private const float HeelLength = 0.05f;

    private readonly record struct Contact(float Start, float End, Placement Floor, float Pivot);

    private readonly List<Plant> _plants = move.Plants[foot];
    private readonly KeyTrack? _airKeys =
        move.Tracks.GetValueOrDefault(foot == 0 ? Channel.LFoot : Channel.RFoot);
    private readonly HeelRaise _heel = new(skeleton, skeleton.Limbs[foot]);
    private readonly float _ankleHeight = skeleton[Bone.LeftFoot].Y;

    public Footing At(float time)
    {
        int last = move.Loops ? 2 * _plants.Count + 1 : _plants.Count - 1;
        int index = move.Loops ? -_plants.Count - 1 : 0;
        while (index < last && ContactAt(index + 1).Start <= time)
        {
            index++;
        }

        Contact contact = ContactAt(index);
        bool neverLeaves = !move.Loops && index == last && !HasKeysAfter(contact.End);
        if (time <= contact.End || neverLeaves)
        {
            Placement floor = Pivot(contact, time);
            (Vector3 ankle, float pitch) = RaiseHeel(floor, time);
            return new Footing(ankle, floor.Yaw, pitch, IsPlanted: true);
        }

        Contact? next = index < last || move.Loops ? ContactAt(index + 1) : null;
        return Swing(time, contact with { Floor = Pivot(contact, contact.End) }, next);
    }

    /// <summary>Turns the foot around its ball, which stays where it is.</summary>
    private Placement Pivot(Contact contact, float time)
    {
        float progress = Math.Clamp((time - contact.Start) / (contact.End - contact.Start), 0, 1);
        Vector3 toBall = skeleton.Offset((int)Bone.LeftToes) with { Y = 0 };
        Placement ball = new(contact.Floor.ToWorld(toBall), contact.Floor.Yaw + contact.Pivot * progress);
        return ball with { Position = ball.ToWorld(-toBall) };
    }

    /// <summary>
    /// Lifts the heel of a foot as far as its leg needs. The floor is the spot under the flat foot's ankle.
    /// </summary>
    private (Vector3 Ankle, float Pitch) RaiseHeel(Placement floor, float time)
    {
        Vector3 flatAnkle = new(0, _ankleHeight, 0);
        Vector3 ballOfFoot = floor.ToWorld(flatAnkle + skeleton.Offset((int)Bone.LeftToes));
        float pitch = _heel.FindPitch(ballOfFoot, floor.Rotation, hipJointAt(time));
        return (_heel.AnkleAt(ballOfFoot, floor.Rotation, pitch), pitch);
    }

    private bool HasKeysAfter(float time) => _airKeys is not null && _airKeys.Keys.Any(key => key.Time > time);

    private Contact ContactAt(int index)
    {
        int round = move.Loops ? (int)MathF.Floor((float)index / _plants.Count) : 0;
        Plant plant = _plants[index - round * _plants.Count];
        float offset = round * move.Period;
        Placement middle = root.At((plant.Start + plant.End) / 2 + offset);
        Placement underRoot = new(
            new Vector3(plant.X, 0, plant.Z) * skeleton.Scale, plant.Turn * Turn.Degree);
        return new Contact(
            plant.Start + offset, plant.End + offset, middle.Then(underRoot), plant.Pivot * Turn.Degree);
    }

    private Footing Swing(float time, Contact from, Contact? to)
    {
        KeyTrack track = new() { StartSpeed = SpeedOnFloor(from.End, from) };
        AddFloorKey(track, from.End, from);
        bool keyed = AddAirKeys(track, from.End, to?.Start ?? float.MaxValue);
        if (to is { } landing)
        {
            AddFloorKey(track, landing.Start, landing);
            track.EndSpeed = SpeedOnFloor(landing.Start, landing);
        }

        float end = to?.Start ?? move.Length;
        float progress = (time - from.End) / (end - from.End);
        float[] values = track.At(time);
        float height = values[1];
        float pitch = values[3];
        if (root.IsInAir(time))
        {
            pitch += JumpPitch * Sdf.SmoothStep(0, 0.25f, progress) * Sdf.SmoothStep(1, 0.75f, progress);
        }
        else if (!keyed)
        {
            height += StepHeight * skeleton.Scale * MathF.Sin(progress * MathF.PI);
            pitch += StepPitch * MathF.Sin(progress * MathF.PI);
        }

        Vector3 ankle = root.At(time).ToWorld(new Vector3(values[0], 0, values[2]));
        ankle.Y += height + _ankleHeight + root.LiftAt(time);

        // Start where the raised heel left the ankle at toe-off, or the foot would snap flat.
        float carriedOver = Sdf.SmoothStep(0.45f, 0, progress);
        (Vector3 raisedAnkle, float raisedPitch) = RaiseHeel(from.Floor, from.End);
        ankle += (raisedAnkle - from.Floor.Position - Vector3.UnitY * _ankleHeight) * carriedOver;
        pitch += raisedPitch * carriedOver;
        float yaw = float.Lerp(from.Floor.Yaw, to?.Floor.Yaw ?? from.Floor.Yaw, progress);

        float clearance = to is null ? 0 : Clearance * MathF.Min(1, 3 * MathF.Sin(progress * MathF.PI));
        ankle.Y = MathF.Max(ankle.Y, LowestAnkle(pitch) + clearance * skeleton.Scale);
        return new Footing(ankle, yaw, pitch, IsPlanted: false);
    }

    /// <summary>The ankle height at which toes or heel of a pitched foot just touch the floor.</summary>
    private float LowestAnkle(float pitch)
    {
        Vector3 toBall = Vector3.Transform(skeleton.Offset((int)Bone.LeftToes), Turn.Degrees(pitch, 0, 0));
        float restBall = skeleton[Bone.LeftToes].Y;
        float heelDrop = MathF.Max(0, MathF.Sin(-pitch * Turn.Degree)) * HeelLength * skeleton.Scale;
        return MathF.Max(restBall - toBall.Y, _ankleHeight * MathF.Cos(pitch * Turn.Degree) + heelDrop);
    }

    private void AddFloorKey(KeyTrack track, float time, Contact contact)
    {
        Vector3 place = root.At(time).ToLocal(contact.Floor.Position);
        track.Add(time, [place.X, 0, place.Z, 0]);
    }

    /// <summary>
    /// Seen from the moving root, the floor runs backward. A foot must leave and meet it at that speed, or it
    /// scrapes over the floor in the first and last moment of every step.
    /// </summary>
    private float[] SpeedOnFloor(float time, Contact contact)
    {
        const float Moment = 0.004f;
        Vector3 before = root.At(time - Moment).ToLocal(contact.Floor.Position);
        Vector3 after = root.At(time + Moment).ToLocal(contact.Floor.Position);
        Vector3 speed = (after - before) / (2 * Moment);
        return [speed.X, 0, speed.Z, 0];
    }

    private bool AddAirKeys(KeyTrack track, float after, float before)
    {
        bool any = false;
        if (_airKeys is null)
        {
            return any;
        }

        float s = skeleton.Scale;
        foreach ((float keyTime, float[]? values) in _airKeys.Keys)
        {
            foreach (int round in (ReadOnlySpan<int>)(move.Loops ? [-1, 0, 1] : [0]))
            {
                float time = keyTime + round * move.Period;
                if (time > after && time < before)
                {
                    track.Add(time, [values[0] * s, values[1] * s, values[2] * s, values[3]]);
                    any = true;
                }
            }
        }

        return any;
    }
}
