using System.Text;
using Zanra;
using Zanra.Network;

/// <summary>A client that is no game: it says to a real match server whatever a test likes.</summary>
internal sealed class Impostor
{
    private readonly Plug _plug;

    /// <summary>Names a seat's keys, or other ones, and goes on to say that it is ready to play.</summary>
    public Impostor(Arena arena, int uid, string? key = null, string networkKey = "match")
    {
        Cable = arena.Connect();
        _plug = Cable.ClientEnd;
        _plug.Send(Encoding.UTF8.GetBytes(LoginText.Line(uid, key ?? $"key{uid}", networkKey, null)));
        Say(0, new LoginReq { uid = uid, networkKey = networkKey });
        Say(0, new C2SReady2Play { data = 1 });
        arena.Stepped += Listen;
    }

    public Cable Cable { get; }

    /// <summary>The server's answer to the first line.</summary>
    public string? Answer { get; private set; }

    public List<Packet> Heard { get; } = [];

    /// <summary>It answers no heartbeat, as if its line held everything back.</summary>
    public bool IsSilent { get; set; }

    /// <summary>What the server has said under an ID.</summary>
    public IEnumerable<T> All<T>(PacketID? id = null)
        => Heard.Where(packet => packet.messageID == (id ?? Message.ToID(typeof(T))))
            .Select(packet => packet.message).OfType<T>();

    public static byte[] Frame(uint channel, Message message)
        => Packet.Encode(Message.ToID(message.GetType()), channel, message, leaveOutLength: true).ToArray();

    public void Say(uint channel, Message message) => Say(Frame(channel, message));

    public void Say(byte[] frame) => _plug.Send(frame);

    private void Listen()
    {
        while (!IsSilent && _plug.Take() is { } message)
        {
            if (Answer is null)
            {
                Answer = Encoding.UTF8.GetString(message);
            }
            else if (Packet.Decode(message, leaveOutLength: true) is { } packet)
            {
                Heard.Add(packet);
                if (packet.message is HeartBeat beat)
                {
                    Say(0, beat);
                }
            }
        }
    }
}
