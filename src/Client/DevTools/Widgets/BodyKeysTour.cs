using Sideline;

/// <summary>Gives the body in a view, which is made only when that starts, the developer's keys.</summary>
public sealed class BodyKeysTour : Component
{
    public FigureView View = null!;

    protected override void OnLateFrame()
    {
        if (View.Stage.GetInChildren<Animator>(inactiveToo: true) is { } body)
        {
            body.Object.Add<test>();
            Enabled = false;
        }
    }
}
