/// <summary>The camera shake of an effect, whose step a script can replace.</summary>
[Patchable]
public sealed class FxShakeControl : ShakeControl
{
    public override void shakeCamera(float range) => base.shakeCamera(range);
}
