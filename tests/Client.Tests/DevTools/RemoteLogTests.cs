/*
 * Runs a RemoteLogChannel against real sockets on this machine, and its ReadWriteBuffer alone.
 * Both directions use the same frame: two bytes of length, high byte first, then UTF-8 text. After
 * connecting, the channel sends its number, "-1" until a listener has given it one, and then its
 * lines. Some tests use the real Listener, others play the listener by hand through Read to see
 * the exact frames.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using BackEnd;
using LogListening;
using Zanra;

/// <summary>The copy of the log that goes to another machine, against a real listener.</summary>
public sealed class RemoteLogTests
{
    [Fact]
    public void Lines_from_before_the_listener_was_there_arrive_once_and_in_order()
    {
        using Socket place = TestServer.ReservePort();
        int port = PortOf(place);
        using RemoteLogChannel channel = new("127.0.0.1", port);
        string[] lines = [.. Enumerable.Range(0, 500).Select(number => $"line {number} 球")];
        // Nobody listens yet, so the channel has to keep all 500 lines until it can connect.
        Array.ForEach(lines, channel.Push);
        ConcurrentQueue<string> heard = [];
        using Listener listener = new(port, (_, line) => heard.Enqueue(line));
        Eventually.Holds(() => heard.Count >= lines.Length);

        // The last words of a game are sent before it ends.
        channel.Push("The end.");
        // Dispose must send what is still queued. The wait after it is for the listener, which
        // hears on its own time.
        channel.Dispose();
        Eventually.Holds(() => heard.Count > lines.Length);
        Assert.Equal([.. lines, "The end."], heard);
    }

    [Fact]
    public async Task The_number_is_understood_in_pieces_and_survives_a_lost_line()
    {
        using TcpListener door = new(IPAddress.Loopback, 0);
        door.Start();
        using RemoteLogChannel channel = new("127.0.0.1", ((IPEndPoint)door.LocalEndpoint).Port);
        channel.Push("first");
        using (TcpClient first = await door.AcceptTcpClientAsync())
        {
            Assert.Equal("-1", Read(first));
            // The frame is the length 0, 2 and the text "42". Sent byte by byte with pauses, even
            // its length arrives in halves, so the channel must gather a frame over several reads.
            foreach (byte piece in (byte[])[0, 2, (byte)'4', (byte)'2'])
            {
                await first.GetStream().WriteAsync((byte[])[piece]);
                await Task.Delay(20);
            }

            Assert.Equal("first", Read(first));
        }

        using TcpClient second = await door.AcceptTcpClientAsync();
        // The first connection is closed by now. The channel connects again by itself and gives
        // the number it was told.
        Assert.Equal("42", Read(second));
        channel.Push("second");
        Assert.Equal("second", Read(second));
    }

    [Fact]
    public async Task A_line_that_is_too_long_for_a_frame_is_cut_between_two_characters()
    {
        using TcpListener door = new(IPAddress.Loopback, 0);
        door.Start();
        using RemoteLogChannel channel = new("127.0.0.1", ((IPEndPoint)door.LocalEndpoint).Port);
        using TcpClient listener = await door.AcceptTcpClientAsync();
        Read(listener);
        await listener.GetStream().WriteAsync((byte[])[0, 1, (byte)'7']);
        // Each of these characters takes three bytes, so the line needs 120,000, but two bytes of
        // length reach only to 65,535. That leaves room for 21,845 whole characters.
        channel.Push(new string('球', 40_000));
        channel.Push("next");
        Assert.Equal(new string('球', ushort.MaxValue / 3), Read(listener));
        // The next frame is already the next line, so the rest of the long one is dropped and not
        // sent on in a second frame.
        Assert.Equal("next", Read(listener));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_logs_never_waits_for_a_listener(bool accepts)
    {
        // One that is not there, or one that has connected and never reads.
        using Socket door = TestServer.ReservePort();
        // Without Listen the port refuses connections. With it the system completes them though
        // nobody accepts or reads, so what is sent piles up.
        if (accepts)
        {
            door.Listen();
        }

        using RemoteLogChannel channel = new("127.0.0.1", PortOf(door));
        string line = new('x', 1000);
        Stopwatch watch = Stopwatch.StartNew();
        for (int i = 0; i < 50_000; i++)
        {
            channel.Push(line);
        }

        Assert.True(watch.Elapsed.TotalSeconds < 30, $"50,000 lines took {watch.Elapsed.TotalSeconds:f1} s.");
    }

    [Fact]
    public void The_ring_holds_less_than_its_room_and_is_read_across_its_end()
    {
        ReadWriteBuffer ring = new(8);
        ring.Write([1, 2, 3, 4, 5], 0, 5);
        // Five bytes and three more would fill all eight places, which is refused: the ring holds
        // seven at most.
        Assert.Throws<InvalidOperationException>(() => ring.Write([6, 7, 8], 0, 3));
        // With keepData the bytes stay, so the next read begins at 1 again.
        Assert.Equal([1, 2, 3], ring.Read(3, keepData: true));
        Assert.Equal([1, 2, 3, 4], ring.Read(4, keepData: false));
        // Offset 1 and count 4 pick 6, 7, 8 and 9 out of the array. They run past the ring's last
        // place to its first, and index 4 still counts from the oldest unread byte.
        ring.Write([0, 6, 7, 8, 9, 0], 1, 4);
        Assert.Equal((5, 9), (ring.Count, ring[4]));
        Assert.Equal([5, 6, 7, 8, 9], ring.Bytes);
        Assert.Equal([5, 6, 7, 8, 9], ring.Read(5, keepData: false));
        Assert.Throws<InvalidOperationException>(() => ring.Read(1, keepData: false));
    }

    private static int PortOf(Socket place) => ((IPEndPoint)place.LocalEndPoint!).Port;

    /// <summary>
    /// Waits until a whole frame is there. A length of 1, 2 means 256 + 2 = 258 bytes.
    /// </summary>
    private static string Read(TcpClient client)
    {
        byte[] length = new byte[2];
        client.GetStream().ReadExactly(length);
        byte[] words = new byte[(length[0] << 8) + length[1]];
        client.GetStream().ReadExactly(words);
        return Encoding.UTF8.GetString(words);
    }
}
