using Sideline;

/// <summary>A clear screen, behind which the scripts of effects play on the court while it is open.</summary>
public sealed class EffectTour : KoUIBehaviour
{
    public Template Stage = null!;
    public RotateOnDrag Drag = null!;

    private SceneObject? _stage;

    /// <summary>Begins all effects anew: many of them end.</summary>
    public void Again()
    {
        _stage.OrNull()?.DestroyNow();
        _stage = Stage.Copy();
        Drag.target = _stage.Find("Drag/Spark")?.Transform;
    }

    protected override void OnEnabled() => Again();

    protected override void OnDisabled() => _stage.OrNull()?.Destroy();
}
