using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Sideline.Tests;

/// <summary>A web server on this machine that answers each address with the bytes a test gives it.</summary>
public sealed class WebServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public WebServer()
    {
        _listener.Start();
        Task.Run(Serve);
    }

    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>Addresses whose answers break off in the middle.</summary>
    public HashSet<string> Broken { get; } = [];

    /// <summary>Addresses whose answers come a byte at a time.</summary>
    public HashSet<string> Slow { get; } = [];

    /// <summary>What was asked, with the body that came along.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}/";

    public void Dispose() => _listener.Stop();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                TcpClient client = await _listener.AcceptTcpClientAsync();
                _ = Task.Run(() => Answer(client));
            }
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    private async Task Answer(TcpClient client)
    {
        using (client)
        {
            NetworkStream stream = client.GetStream();
            byte[] buffer = new byte[64 * 1024];
            int length = 0;
            string text = "";
            while (!IsWhole(text))
            {
                int read = await stream.ReadAsync(buffer.AsMemory(length));
                if (read == 0)
                {
                    // Who has connected has thought better of it.
                    return;
                }

                length += read;
                text = Encoding.UTF8.GetString(buffer, 0, length);
            }

            string path = text.Split(' ')[1];
            Requests.Enqueue(
                $"{text.Split(' ')[0]} {path} {text[(text.IndexOf("\r\n\r\n", StringComparison.Ordinal) + 4)..]}".Trim());

            bool isKnown = Files.TryGetValue(path.Split('?')[0], out byte[]? body);
            body ??= [];
            string head =
                $"HTTP/1.1 {(isKnown ? "200 OK" : "404 Not Found")}\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head));
            for (int i = 0; i < body.Length && Slow.Contains(path); i++)
            {
                await stream.WriteAsync(body.AsMemory(i, 1));
                await Task.Delay(100);
            }

            await stream.WriteAsync(Broken.Contains(path) ? body.AsMemory(0, body.Length / 2) : body);
        }
    }

    private static bool IsWhole(string text)
    {
        int end = text.IndexOf("\r\n\r\n", StringComparison.Ordinal);
        if (end < 0)
        {
            return false;
        }

        string? length = text.Split("\r\n")
            .FirstOrDefault(line => line.StartsWith("Content-Length:", StringComparison.OrdinalIgnoreCase));
        return length is null || Encoding.UTF8.GetByteCount(text[(end + 4)..]) >= int.Parse(length.Split(':')[1]);
    }
}
