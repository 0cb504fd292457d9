using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The net, which a basket pulls up and down.</content>
public sealed partial class Stage
{
    /// <summary>Where the net is found.</summary>
    public Component? goalnet;
    public NetCloth? basketballNet;

    /// <summary>The net as the ball feels it; none while the ball flies through the basket.</summary>
    public NetFunnel? netFunnel => rimCollider.OrNull()?.Get<BasketNet>()?.Funnel;

    /// <summary>Throws the net up and lets it fall.</summary>
    public IEnumerator StrechingNet()
    {
        NetCloth? net = basketballNet;
        if (net == null)
        {
            yield break;
        }

        net.externalAcceleration = new Vector3(0, 50, 0);
        yield return Wait.Seconds(0.1);
        net.externalAcceleration = Vector3.Zero;
        yield return Wait.Seconds(0.5);
        net.externalAcceleration = new Vector3(0, -50, 0);
        yield return Wait.Seconds(0.1);
        net.externalAcceleration = Vector3.Zero;
        yield return null;
    }
}
