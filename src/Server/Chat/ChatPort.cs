using System.Text.Json;

namespace BackEnd;

/// <summary>
/// The chat. A client names itself by "uid" alone, so it counts as that user only while he is logged in from the same
/// address; to speak it must also show his session as "account_id".
/// </summary>
internal sealed class ChatPort(World world, CancellationToken closing) : MessagePort(closing)
{
    private const ushort Key = 1;
    private const int LongestText = 30;

    /// <summary>Whom each connection claims to be. Used only within an act.</summary>
    private readonly Dictionary<Connection, int> _claims = [];

    protected override async Task Serve(Connection connection, IAsyncEnumerable<string> messages)
    {
        try
        {
            await foreach (string text in messages)
            {
                Message message = JsonSerializer.Deserialize<Message>(text, JsonSerializerOptions.Web)
                    ?? throw new InvalidDataException("A chat message is no object.");
                world.ActUnasked(() => Hear(connection, message));
            }
        }
        finally
        {
            world.ActUnasked(() => _claims.Remove(connection));
        }
    }

    protected override byte[] Frame(ushort key, string text) => Frames.Of(key, text);

    private bool IsLoggedIn(Connection connection, int uid)
        => connection.Address.Equals(world.Players.Find(uid)?.Connection.Address);

    private void Hear(Connection from, Message message)
    {
        _claims[from] = message.Uid;
        if (message.Msg is null)
        {
            // A heartbeat, or a question for missed messages, of which none are kept.
            world.Post(from, Key, "ok");
        }
        else if (IsLoggedIn(from, message.Uid)
            && world.Accounts.FindBySession(message.Account_id ?? "") is { } sender && sender.Uid == message.Uid)
        {
            PassOn(sender, message, message.Msg[..Math.Min(message.Msg.Length, LongestText)].Trim());
        }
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

    private void PassOn(Account sender, Message message, string words)
    {
        if (words.Length == 0 || world.Players.Find(sender.Uid) is not { } speaker)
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
        foreach ((Connection listener, int uid) in _claims)
        {
            if (uid != sender.Uid && IsLoggedIn(listener, uid)
                && world.Players.Find(uid) is { } player && Reaches(message, speaker, player))
            {
                world.Post(listener, Key, text);
            }
        }
    }

    private sealed record Message(int Uid, int Type, int Fuid, string? Account_id, string? Msg);
}
