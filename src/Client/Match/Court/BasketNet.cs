using Sideline;

namespace Zanra;

/// <summary>Lets a free ball feel the net below this object.</summary>
public sealed class BasketNet : Component
{
    /// <summary>The net as the ball feels it.</summary>
    public NetFunnel Funnel { get; private set; } = null!;

    protected override void OnEnabled()
    {
        Funnel = new NetFunnel(Transform.Position);
        Sideline.Engine.Current.Physics.Media.Add(Funnel);
    }

    protected override void OnDisabled() => Sideline.Engine.Current.Physics.Media.Remove(Funnel);
}
