namespace Sideline;

/// <summary>What can happen on an <see cref="EnetHost"/>.</summary>
public enum ENetEventType
{
    /// <summary>Nothing.</summary>
    ENET_EVENT_TYPE_NONE = 0,

    /// <summary>A peer has come.</summary>
    ENET_EVENT_TYPE_CONNECT = 1,

    /// <summary>A peer has left, or has been silent for too long.</summary>
    ENET_EVENT_TYPE_DISCONNECT = 2,

    /// <summary>A message has arrived.</summary>
    ENET_EVENT_TYPE_RECEIVE = 3,
}
