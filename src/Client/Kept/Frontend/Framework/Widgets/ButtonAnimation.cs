using System.Numerics;
using Sideline;

/// <summary>The press of a button: none while the button rests, and what is masked keeps its colour.</summary>
public sealed class ButtonAnimation : PressAnimation
{
    public float ToZ = 0.92f;
    public float ReturnZ = 1;

    private Dictionary<Widget, Color> GrapColorDict = [];
    private Button? btn;

    /// <inheritdoc/>
    protected override bool Answers => btn == null || btn.Interactable;

    /// <summary>Takes the present scale as that at rest.</summary>
    public void UpdateStartScale() => StartScale = Transform.LocalScale;

    public void UpdateStartScale(float x, float y, float z) => StartScale = new Vector3(x, y, z);

    /// <inheritdoc/>
    protected override float DepthFor(Mode mode) => StartScale.Z * (mode == Mode.To ? ToZ : ReturnZ);

    /// <inheritdoc/>
    protected override Color RestOf(Widget graphic, Color usual) => GrapColorDict.GetValueOrDefault(graphic, usual);

    /// <inheritdoc/>
    protected override bool IsLeftAlone(Widget graphic) => graphic.Get<MaskHelper>() is { HasMask: true };

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        base.OnCreated();
        btn = Get<Button>();
        GrapColorDict = Graphics.ToDictionary(graphic => graphic, graphic => graphic.Color);
    }
}
