/*
 * Draws a time line for one clip and keeps a figure at the moment that its knob marks. OnStart
 * lays the dots once, from the clip's contacts and events, so Player, Clip and ViewWidth must be
 * set before it runs. OnFrame then takes the time from the pointer or the clock, poses the player
 * and moves the knob. Dots and knob share PlaceOf, which keeps them in line.
 */
using System.Numerics;
using Sideline;

/// <summary>
/// Plays one move with its time below it. Two rows of dots tell when the left and the right foot stand, red where they
/// slide; the dots between them are events. Holding the pointer somewhere shows that moment.
/// </summary>
public sealed class MoveSlider : Component
{
    private const int Dots = 90;
    /// <summary>
    /// In metres: a foot may drift 3 cm before its dots turn red.
    /// </summary>
    private const float Largest = 0.03f;
    private static readonly Color s_firm = new(0.3f, 0.9f, 0.5f);
    private static readonly Color s_sliding = new(1, 0.2f, 0.15f);
    private static readonly Color s_event = new(1, 0.8f, 0.2f);

    private Transform _knob = null!;
    private float _time;

    /// <summary>Who moves.</summary>
    public Animator Player { get; set; } = null!;

    /// <summary>What the player does.</summary>
    public AnimationClip Clip { get; set; } = null!;

    /// <summary>How much of the world's width the picture shows.</summary>
    public float ViewWidth { get; set; }

    /// <summary>Whether time stands still.</summary>
    public bool IsPaused { get; set; }

    private float LineWidth => ViewWidth * 0.8f;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        ShowFoot(Skeleton.LeftLeg, -0.12f);
        ShowFoot(Skeleton.RightLeg, -0.3f);
        foreach (ClipEvent occurrence in Clip.Events)
        {
            Log.Info($"  {occurrence.Time:0.00} s {occurrence.Message} {occurrence.Argument}");
            AddDot(occurrence.Time, -0.21f, s_event, 0.07f);
        }

        _knob = AddDot(0, -0.21f, Color.White, 0.12f);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (Input.Touches.Count > 0)
        {
            // Undoes PlaceOf for the pointer. The line fills the middle 80 % of the picture, so a
            // pointer at 70 % gives 0.2 / 0.8 + 0.5 = 0.75 of the clip; beyond the line's ends the
            // clamp holds.
            float place = ((Input.Touches[0].Position.X / Screen.Width) - 0.5f) * ViewWidth / LineWidth;
            _time = Math.Clamp(place + 0.5f, 0, 0.999f) * Clip.Length;
        }
        else if (!IsPaused)
        {
            _time = (_time + Time.Delta) % Clip.Length;
        }

        // Sets the moment anew each frame, so _time alone decides the pose.
        Player.Play(Clip.Name, 0, _time / Clip.Length);
        _knob.LocalPosition = _knob.LocalPosition with { X = PlaceOf(_time) };
    }

    private float PlaceOf(float time) => ((time / Clip.Length) - 0.5f) * LineWidth;

    private void ShowFoot(int foot, float height)
    {
        Skeleton skeleton = Player.Skeleton!;
        Pose pose = new(skeleton.BoneCount);
        SolvedPose solved = new(skeleton);
        float worst = 0;
        foreach (FootContact contact in Clip.Contacts.Where(contact => contact.Foot == foot))
        {
            // Begins afresh for each contact, since a foot may stand elsewhere the next time.
            Vector3? planted = null;
            for (float time = contact.Start; time <= contact.End; time += Clip.Length / Dots)
            {
                Clip.Sample(time, pose);
                solved.Solve(pose);
                // Adds the root's travel to the toes, so a foot that stands firm stays in one
                // place while the body moves on. Height is dropped, as only sliding along the
                // ground counts.
                Vector3 toes = Clip.RootAt(time).ToWorld(solved.Joints[skeleton.Limbs[foot].Tip]) with { Y = 0 };
                // The first sample becomes the mark and measures 0. Later ones are measured from
                // it, not from the sample before, so a slow drift adds up.
                float slide = Vector3.Distance(toes, planted ??= toes);
                worst = MathF.Max(worst, slide);
                AddDot(time, height, slide > Largest ? s_sliding : s_firm, 0.05f);
            }
        }

        Log.Info($"  The {(foot == Skeleton.LeftLeg ? "left" : "right")} foot slides {worst * 100:0.0} cm at most.");
    }

    private Transform AddDot(float time, float height, Color color, float size)
    {
        Primitive dot = new SceneObject("Dot", Object).Add<Primitive>();
        dot.Color = color;
        dot.Transform.LocalPosition = new Vector3(PlaceOf(time), height, 0);
        dot.Transform.LocalScale = new Vector3(size);
        return dot.Transform;
    }
}
