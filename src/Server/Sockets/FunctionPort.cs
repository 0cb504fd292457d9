using System.Text.Json;
using System.Text.Json.Serialization;

namespace BackEnd;

/// <summary>The port for requests, which are answered under their tags, and for the match channel.</summary>
internal sealed class FunctionPort(World world, CancellationToken closing) : MessagePort(world, closing)
{
    private const ushort MatchChannel = 1999;

    /// <summary>
    /// For how long a reply is remembered. A client repeats a request within 20 seconds, which must not be paid twice, and
    /// uses a tag anew only after 7,000 others.
    /// </summary>
    private static readonly TimeSpan s_memory = TimeSpan.FromSeconds(25);

    protected override async Task Serve(
        Connection connection, IAsyncEnumerable<string> messages, CancellationToken end)
    {
        OrderedDictionary<ushort, (TimeSpan Time, byte[] Packed)> replies = [];
        TimeProvider clock = World.Options.LineClock;
        long free = clock.GetTimestamp();
        TimeSpan listened = TimeSpan.Zero;
        try
        {
            await foreach (string message in messages)
            {
                // Only this time counts: what was repeated while others had their answers still waits.
                listened += clock.GetElapsedTime(free);
                free = await Handle(connection, message, replies, listened);
            }
        }
        finally
        {
            try
            {
                await World.ActInTurn(() => World.Players.Note(connection));
            }
            finally
            {
                await World.ActInTurn(() => World.Players.Disconnect(connection));
            }
        }
    }

    protected override byte[] Frame(ushort key, string text)
    {
        string payload = Frames.Pack(text);
        if (payload.Length > Frames.LongestPayload)
        {
            World.Options.Log($"A text of {text.Length} characters for key {key} doesn't fit into a frame.");
            payload = Frames.Pack(Replies.Error(Refusal.Failure(), isChinese: false));
        }

        return Frames.Of(key, payload);
    }

    /// <summary>Returns the time at which the answer was ready: from then on the client can say something again.</summary>
    private async Task<long> Handle(
        Connection connection,
        string message,
        OrderedDictionary<ushort, (TimeSpan Time, byte[] Packed)> replies,
        TimeSpan now)
    {
        Envelope envelope = JsonSerializer.Deserialize<Envelope>(Wire.Scramble(message), JsonSerializerOptions.Web)
            ?? throw new InvalidDataException("A request is no object.");
        Call call = new(World, connection, envelope.Path?.TrimStart('/') ?? "", envelope.Query ?? "", envelope.Params);
        if (envelope.Key == MatchChannel)
        {
            await Router.Hear(call);
            return World.Options.LineClock.GetTimestamp();
        }

        while (replies.Count > 0 && replies.GetAt(0).Value is var oldest && oldest.Time < now - s_memory)
        {
            connection.Keep(-oldest.Packed.Length);
            replies.RemoveAt(0);
        }

        bool isRepeated = replies.TryGetValue(envelope.Key, out (TimeSpan, byte[] Packed) earlier);
        string reply = isRepeated ? Frames.Unzip(earlier.Packed) : await Router.Answer(call);
        long answered = World.Options.LineClock.GetTimestamp();
        connection.Send(envelope.Key, reply);
        if (!isRepeated)
        {
            byte[] packed = Frames.Gzip(reply);
            replies[envelope.Key] = (now, packed);
            connection.Keep(packed.Length);
        }

        return answered;
    }

    private sealed record Envelope(
        [property: JsonRequired] ushort Key, string? Path, string? Query, JsonElement? Params);
}
