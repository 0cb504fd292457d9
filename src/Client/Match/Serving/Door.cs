using System.Security.Cryptography;
using System.Text;
using Sideline;
using Zanra.Network;

namespace Zanra.Serving;

/// <summary>Takes newcomers through the login. Only who names a seat and both of its keys gets in.</summary>
/// <param name="listener">Where they come from.</param>
/// <param name="networkKey">The match's key.</param>
/// <param name="seats">Who is expected.</param>
/// <param name="admit">Told of each who has passed, with his link and his request.</param>
internal sealed class Door(IListener listener, string networkKey, Seats seats, Action<Seat, ILink, LoginReq> admit)
{
    private const double LoginSeconds = 10;

    private const int MostWaiting = 32;

    /// <summary>Six friends may share an address, and some of them come twice.</summary>
    private const int MostOfAnAddress = 8;

    private readonly List<Newcomer> _waiting = [];

    public void Step()
    {
        for (int i = 0; i < MostWaiting && listener.Accept() is { } link; i++)
        {
            _waiting.Add(new Newcomer(link, Time.Real + LoginSeconds));
            ThinOut();
        }

        for (int i = 0; i < _waiting.Count; i++)
        {
            if (IsThrough(_waiting[i]))
            {
                _waiting.RemoveAt(i--);
            }
        }
    }

    /// <summary>One too many pushes out who has waited longest of the address that has most.</summary>
    private void ThinOut()
    {
        Newcomer[] most = _waiting.GroupBy(newcomer => newcomer.Link.Address).Select(group => group.ToArray())
            .MaxBy(group => group.Length) ?? [];
        if (most.Length > MostOfAnAddress || _waiting.Count > MostWaiting)
        {
            most[0].Link.Close();
            _waiting.Remove(most[0]);
        }
    }

    private static bool IsKey(string? given, string key)
        => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(given ?? ""), Encoding.UTF8.GetBytes(key));

    private static void Send(ILink link, Message message) => link.Send(
        Packet.Encode(Message.ToID(message.GetType()), Message.Channel.PHYSICAL_SERVER, message, leaveOutLength: true));

    /// <summary>Takes a newcomer's next message; true once he is in, or gone.</summary>
    private bool IsThrough(Newcomer newcomer)
    {
        ILink link = newcomer.Link;
        if (!link.IsOpen || Time.Real > newcomer.Deadline)
        {
            link.Close();
            return true;
        }

        // Who was refused closes by himself: were the server first, he might never read why.
        if (link.Take() is not { } message || newcomer.IsRefused)
        {
            return false;
        }

        if (newcomer.Entry is not { } entry)
        {
            Greet(newcomer, Encoding.UTF8.GetString(message));
            return false;
        }

        if (ClientFrames.Read(message, out _) is LoginReq request
            && request.uid == entry.Uid && IsKey(request.networkKey, networkKey)
            && seats.Find(seat => seat.Entry == entry) is { } seat)
        {
            admit(seat, link, request);
            return true;
        }

        Send(link, new LoginRes { result = LoginRes.ID.ERROR_PASSWORD_INVALID, nickname = "" });
        newcomer.IsRefused = true;
        return false;
    }

    private void Greet(Newcomer newcomer, string line)
    {
        if (LoginText.Read(line) is not (int uid, string roomKey, string matchKey))
        {
            newcomer.IsRefused = true;
            newcomer.Link.Send(LoginText.Malformed);
            return;
        }

        newcomer.Entry = seats.Find(
            seat => seat.Entry.Uid == uid && IsKey(roomKey, seat.Entry.Key) && IsKey(matchKey, networkKey))?.Entry;
        newcomer.IsRefused = newcomer.Entry is null;
        newcomer.Link.Send(newcomer.IsRefused ? LoginText.Refused : LoginText.Accepted);
        if (!newcomer.IsRefused)
        {
            Send(newcomer.Link, new SkyCallBack { skycallback = true });
        }
    }

    private sealed record Newcomer(ILink Link, double Deadline)
    {
        /// <summary>The place whose keys he has named. By the time he logs in it may have another.</summary>
        public RoomFile.Seat? Entry { get; set; }

        public bool IsRefused { get; set; }
    }
}
