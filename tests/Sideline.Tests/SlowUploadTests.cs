using System.Net;
using System.Net.Sockets;

namespace Sideline.Tests;

/// <summary>By the wall clock, and so after all others: the work of a busy process waits for longer than any line does.</summary>
[CollectionDefinition(nameof(SlowUploadTests), DisableParallelization = true)]
[Collection(nameof(SlowUploadTests))]
public sealed class SlowUploadTests
{
    [Fact]
    public async Task What_is_sent_slowly_but_steadily_arrives()
    {
        // The system keeps little on the way: what lies there doesn't look like progress.
        byte[] sent = new byte[4_500_000];
        using TcpListener listener = new(IPAddress.Loopback, 0) { Server = { ReceiveBufferSize = 128 * 1024 } };
        listener.Start();
        WebRequest request = WebRequest.Put($"http://{listener.LocalEndpoint}/", sent, patience: 20);
        using TcpClient client = await listener.AcceptTcpClientAsync();
        byte[] piece = new byte[64 * 1024];
        for (int read = 0, got; read < sent.Length; read += got)
        {
            await Task.Delay(320);
            got = await client.GetStream().ReadAsync(piece);
            Assert.True(got > 0, $"It gave up after {read} bytes.");
        }

        await client.GetStream().WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n"u8.ToArray());
        await request.Done;
        Assert.Null(request.Error);
    }
}
