using Sideline;
using Zanra.Network;

namespace Zanra;

/// <summary>
/// Where everything that the match hears arrives: once a frame, packet by packet in the order of arrival, each at the
/// handler for its ID.
/// </summary>
[StepOrder(MatchStep.Packets)]
public sealed partial class PacketHandler : Component
{
    /// <summary>Told of card effects that have just taken effect.</summary>
    public static Action<CardEffect_Enable>? cardEffect_EnableAction;

    private readonly List<Packet> packetPool = [];

    public bool Initialize() => true;
}
