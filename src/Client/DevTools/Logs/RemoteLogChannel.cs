using System.Buffers.Binary;
using System.Net.Sockets;
using System.Text;
using System.Threading.Channels;

namespace Zanra;

/// <summary>
/// The line to a listener for logs. Both sides send frames: a length of two bytes, the high one first, and that many
/// bytes of UTF-8. The listener gives a number, and gets one line a frame from then on. Whoever logs never waits: all is
/// sent beside the game, and while nobody listens the newest lines are kept.
/// </summary>
[Unpatchable]
public sealed class RemoteLogChannel : IDisposable
{
    private const int MostLines = 10_000;
    private const int ReadSize = 65 * 1024;

    private static readonly TimeSpan s_pause = TimeSpan.FromSeconds(1);

    /// <summary>What a busy machine may need to send the last words.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    private readonly Channel<string> logBuffer = Channel.CreateBounded<string>(
        new BoundedChannelOptions(MostLines) { FullMode = BoundedChannelFullMode.DropOldest, SingleReader = true });

    private readonly CancellationTokenSource _end = new();
    private readonly Task _work;
    private readonly string address;
    private readonly int port;
    private int channelId = -1;

    /// <summary>A listener is there that has given a number.</summary>
    private volatile bool _isHeard;

    /// <summary>Begins to look for the listener.</summary>
    public RemoteLogChannel(string address, int port)
    {
        (this.address, this.port) = (address, port);
        _work = Task.Run(KeepConnected);
    }

    /// <summary>Sends a line, or keeps it until it can be sent.</summary>
    public void Push(string log) => logBuffer.Writer.TryWrite(log);

    /// <summary>
    /// Ends for good, a moment later if a listener still takes lines: the last ones say why a game has ended.
    /// </summary>
    public void Dispose()
    {
        logBuffer.Writer.TryComplete();
        _work.Wait(_isHeard ? s_patience : s_pause);
        _end.Cancel();
    }

    /// <summary>As many whole characters as a frame can hold.</summary>
    private static ReadOnlyMemory<byte> Encode(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        int length = Math.Min(bytes.Length, ushort.MaxValue);
        while (length < bytes.Length && (bytes[length] & 0xC0) == 0x80)
        {
            length--;
        }

        return bytes.AsMemory(0, length);
    }

    private static async Task Send(NetworkStream stream, string text, CancellationToken end)
    {
        ReadOnlyMemory<byte> words = Encode(text);
        byte[] frame = new byte[words.Length + 2];
        BinaryPrimitives.WriteUInt16BigEndian(frame, (ushort)words.Length);
        words.CopyTo(frame.AsMemory(2));
        await stream.WriteAsync(frame, end);
    }

    private async Task KeepConnected()
    {
        Task allSent = logBuffer.Reader.Completion;
        while (!_end.IsCancellationRequested && !allSent.IsCompleted)
        {
            try
            {
                using TcpClient client = new();
                await client.ConnectAsync(address, port, _end.Token);
                await Talk(client.GetStream());
            }
            catch (Exception error) when (error is IOException or SocketException or OperationCanceledException)
            {
                // A log that nobody hears is no reason to disturb the game.
            }

            await Task.WhenAny(allSent, Task.Delay(s_pause, _end.Token));
        }
    }

    /// <summary>Sends and listens until either fails.</summary>
    private async Task Talk(NetworkStream stream)
    {
        using CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
        TaskCompletionSource numbered = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await Send(stream, $"{channelId}", end.Token);
        if (channelId >= 0)
        {
            numbered.SetResult();
        }

        Task listening = Listen(stream, numbered, end.Token);
        Task sending = SendLines(stream, numbered.Task, end.Token);
        await Task.WhenAny(listening, sending);
        _isHeard = false;
        await end.CancelAsync();
        await Task.WhenAll(listening, sending);
    }

    private async Task SendLines(NetworkStream stream, Task numbered, CancellationToken end)
    {
        await numbered.WaitAsync(end);
        _isHeard = true;
        await foreach (string line in logBuffer.Reader.ReadAllAsync(end))
        {
            await Send(stream, line, end);
        }
    }

    private async Task Listen(NetworkStream stream, TaskCompletionSource numbered, CancellationToken end)
    {
        ReadWriteBuffer received = new(2 * ReadSize);
        byte[] buffer = new byte[ReadSize];
        while (await stream.ReadAsync(buffer, end) is > 0 and int length)
        {
            received.Write(buffer, 0, length);
            while (TryTakeFrame(received) is { } frame)
            {
                // What is no number is taken for one, or a listener that gives none would never hear anything.
                _ = int.TryParse(Encoding.UTF8.GetString(frame), out channelId);
                numbered.TrySetResult();
            }
        }
    }

    private static byte[]? TryTakeFrame(ReadWriteBuffer received)
    {
        if (received.Count < 2 || received.Count < 2 + (received[0] << 8) + received[1])
        {
            return null;
        }

        return received.Read(BinaryPrimitives.ReadUInt16BigEndian(received.Read(2, keepData: false)), keepData: false);
    }
}
