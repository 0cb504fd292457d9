using Sideline;

namespace Zanra;

/// <summary>Holds the transports of the match scene and lets exactly the selected one live.</summary>
public sealed class MessengerManager : Component
{
    public Component? enetMessenger;
    public Component? tcpMessenger;
    public LocalMessenger? localMessenger;

    /// <summary>No mode selects it, and it must stay inactive: it would log in by itself.</summary>
    public CorvoMessenger? corvoMessenger;

    private static readonly Dictionary<Type, PacketID> linkMap = [];
    private static MessengerManager? instance;

    private Mode _mode;

    /// <summary>The kinds of transport.</summary>
    public enum Mode
    {
        NONE = 0,
        TCP = 1,
        LOCAL = 2,
        ENET = 3,

        /// <summary>This process is the match server.</summary>
        SERVER = 4,
    }

    /// <summary>The scene's manager, or none.</summary>
    public static MessengerManager? Instance => instance.OrNull() ?? (instance = Scene.Find<MessengerManager>());

    /// <summary>The selected transport. It begins to connect as soon as it is selected.</summary>
    public Mode mode
    {
        get => _mode;
        set
        {
            _mode = value;
            if (value == Mode.LOCAL)
            {
                Message.Channel.peerID = 1;
                Message.Channel.hostID = 1;
            }

            Activate(enetMessenger, value == Mode.ENET);
            Activate(tcpMessenger, value == Mode.TCP);
            Activate(localMessenger, value == Mode.LOCAL);
        }
    }

    public IMessenger? current => _mode switch
    {
        Mode.TCP => tcpMessenger.OrNull() as IMessenger,
        Mode.LOCAL => localMessenger.OrNull(),
        Mode.ENET => enetMessenger.OrNull() as IMessenger,
        Mode.SERVER => Serving.ServedMatch.Instance?.Transport,
        _ => null,
    };

    public bool IsLocal => _mode == Mode.LOCAL;

    public bool IsNet => _mode is Mode.TCP or Mode.ENET;

    /// <summary>The packet ID under which a type of message is sent.</summary>
    public static PacketID GetPacketID(Type type)
    {
        if (!linkMap.TryGetValue(type, out PacketID id))
        {
            id = Enum.Parse<PacketID>(type.Name.ToUpperInvariant());
            linkMap.Add(type, id);
        }

        return id;
    }

    private static void Activate(Component? messenger, bool active)
    {
        if (messenger != null)
        {
            messenger.Object.Active = active;
        }
    }
}
