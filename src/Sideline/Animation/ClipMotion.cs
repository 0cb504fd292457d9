namespace Sideline;

/// <summary>Plays one clip from start to end, or round and round.</summary>
internal sealed class ClipMotion(AnimationClip clip, float start) : Motion
{
    // What lies at the very start is sent as well.
    private float _sentUntil = start - 1e-4f;
    private float _time = start;

    public override AnimationClip Clip => clip;

    public override float Time => _time;

    public override Placement Root => clip.RootAt(_time);

    public override void Advance(float seconds, in MotionInput input, List<ClipEvent> events)
    {
        _time += seconds;
        clip.CollectEvents(_sentUntil, _time, events);
        _sentUntil = _time;
    }

    public override void Sample(Pose result) => clip.Sample(_time, result);

    public override HeldProp SampleProp() => clip.HeldPropAt(_time);
}
