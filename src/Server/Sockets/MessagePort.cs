using System.Buffers;
using System.Diagnostics;
using System.IO.Pipelines;
using System.Runtime.CompilerServices;
using System.Text.Json;
using Microsoft.AspNetCore.Connections;

namespace BackEnd;

/// <summary>
/// A port on which clients shake hands and then send messages. Whatever cannot be understood costs its sender the
/// connection, and nobody else anything.
/// </summary>
internal abstract class MessagePort(World world, CancellationToken closing) : ConnectionHandler
{
    /// <summary>Even in a match a client says something every 15 seconds.</summary>
    private static readonly TimeSpan s_longestSilence = TimeSpan.FromMinutes(2);

    protected World World => world;

    public sealed override async Task OnConnectedAsync(ConnectionContext socket)
    {
        using CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(closing);
        Connection connection = new(socket);
        world.Connections[connection] = socket.RemoteEndPoint;
        Task writing = connection.WriteFrames(Frame, end.Token);
        try
        {
            IAsyncEnumerable<string> messages
                = Messages(connection, socket.Transport.Input, world.Options.MostMessages, end, end.Token);
            await Serve(connection, messages, end.Token);
        }
        catch (Exception error) when (
            error is InvalidDataException or JsonException or IOException or OperationCanceledException
                or ObjectDisposedException)
        {
            // The client is gone, or is none, or the back end ends.
        }
        catch (Exception error)
        {
            world.Options.Log($"A connection has failed: {error}");
        }
        finally
        {
            world.Connections.TryRemove(connection, out _);
            await end.CancelAsync();
            await writing.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    /// <summary>Handles one connection's messages, one after the other, until there are no more.</summary>
    protected abstract Task Serve(
        Connection connection, IAsyncEnumerable<string> messages, CancellationToken end);

    protected abstract byte[] Frame(ushort key, string text);

    private static async IAsyncEnumerable<string> Messages(
        Connection connection, PipeReader input, int fastest, CancellationTokenSource silence,
        [EnumeratorCancellation] CancellationToken end)
    {
        bool hasGreeted = false;
        Pace pace = new(fastest);
        ReadResult read;
        do
        {
            silence.CancelAfter(s_longestSilence);
            read = await input.ReadAsync(end);
            ReadOnlySequence<byte> bytes = read.Buffer;
            for (long left = bytes.Length; Frames.Take(ref bytes) is { } message; left = bytes.Length)
            {
                if (hasGreeted)
                {
                    await pace.Keep(end);
                    yield return message;
                    connection.Hear((int)(left - bytes.Length));
                }
                else if (message != Wire.Handshake)
                {
                    yield break;
                }

                hasGreeted = true;
            }

            input.AdvanceTo(bytes.Start, bytes.End);
        }
        while (!read.IsCompleted);
    }

    /// <summary>Has a client wait who says more than so many messages in a second. Nothing is lost.</summary>
    private sealed class Pace(int fastest)
    {
        private static readonly TimeSpan s_second = TimeSpan.FromSeconds(1);

        private readonly Stopwatch _clock = Stopwatch.StartNew();

        /// <summary>When all that he has said would have been said by somebody who keeps the pace.</summary>
        private TimeSpan _due;

        public async ValueTask Keep(CancellationToken end)
        {
            TimeSpan now = _clock.Elapsed;
            _due = (_due > now ? _due : now) + (s_second / fastest);
            if (_due > now + s_second)
            {
                await Task.Delay(_due - now - s_second, end);
            }
        }
    }
}
