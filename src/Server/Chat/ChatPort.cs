using System.Text.Json;

namespace BackEnd;

/// <summary>
/// The chat. A client is the user whose session it shows as "account_id" beside his "uid", for as long as he is logged in
/// from the same address.
/// </summary>
internal sealed class ChatPort(World world, CancellationToken closing) : MessagePort(world, closing)
{
    private const ushort Key = 1;
    private const int LongestText = 30;

    private static readonly TimeSpan s_afterSpeaking = TimeSpan.FromSeconds(1);

    /// <summary>Whose session each connection has shown. Used only within an act.</summary>
    private readonly Dictionary<Connection, int> _users = [];

    protected override async Task Serve(
        Connection connection, IAsyncEnumerable<string> messages, CancellationToken end)
    {
        try
        {
            await foreach (string text in messages)
            {
                Message message = JsonSerializer.Deserialize<Message>(text, JsonSerializerOptions.Web)
                    ?? throw new InvalidDataException("A chat message is no object.");
                if (await World.ActInTurn(() => Hear(connection, message)))
                {
                    await Task.Delay(s_afterSpeaking, end);
                }
            }
        }
        finally
        {
            await World.ActInTurn(() => _users.Remove(connection));
        }
    }

    protected override byte[] Frame(ushort key, string text) => Frames.Of(key, text);

    private bool IsLoggedIn(Connection connection, int uid)
        => connection.Address.Equals(World.Players.Find(uid)?.Connection.Address);

    /// <summary>Takes a message, and answers whether it was one for others.</summary>
    private bool Hear(Connection from, Message message)
    {
        Account? sender = World.Accounts.FindBySession(message.Account_id ?? "") is { } account
            && account.Uid == message.Uid ? account : null;
        if (sender is not null)
        {
            _users[from] = sender.Uid;
        }

        if (message.Msg is null)
        {
            // A heartbeat, or a question for missed messages, of which none are kept.
            World.Post(from, Key, "ok");
        }
        else if (sender is not null && IsLoggedIn(from, sender.Uid))
        {
            PassOn(from, sender, message, message.Msg[..Math.Min(message.Msg.Length, LongestText)].Trim());
        }

        return message.Msg is not null;
    }

    /// <summary>What names an addressee is for him alone, whatever its channel.</summary>
    private static bool Reaches(Message message, Player sender, Player listener) => message.Fuid != 0
        ? listener.Uid == message.Fuid
        : (ChatChannel)message.Type switch
        {
            ChatChannel.Everybody => true,
            ChatChannel.Party => sender.Party is not null && listener.Party == sender.Party,
            ChatChannel.Room => sender.Room is not null && listener.Room == sender.Room,
            _ => false,
        };

    private void PassOn(Connection from, Account sender, Message message, string words)
    {
        if (words.Length == 0 || World.Players.Find(sender.Uid) is not { } speaker)
        {
            return;
        }

        string text = Replies.Json(new
        {
            uid = $"{sender.Uid}",
            type = $"{message.Type}",
            stage = $"{sender.RankStage}",
            iconid = $"{sender.Icon}",
            name = sender.Name,
            level = $"{sender.Level}",
            msg = words,
            frame = $"{sender.Frame}",
        });
        bool isHeard = false;
        foreach ((Connection listener, int uid) in _users)
        {
            if (uid != sender.Uid && IsLoggedIn(listener, uid)
                && World.Players.Find(uid) is { } player && Reaches(message, speaker, player))
            {
                World.Post(listener, Key, text);
                isHeard = true;
            }
        }

        // Nothing is kept for somebody who is away, so who has written to him must know.
        if (message.Fuid != 0 && !isHeard)
        {
            World.Post(from, Key, Replies.Json(new { uid = $"{message.Fuid}", type = $"{message.Type}", unheard = "1" }));
        }
    }

    private sealed record Message(int Uid, int Type, int Fuid, string? Account_id, string? Msg);
}
