using System.Buffers.Binary;
using System.Text;
using Sideline;
using Zanra;
using Zanra.Network;

/// <summary>Frames come from a network: in pieces, and from anybody.</summary>
public class FrameTests
{
    private readonly PacketPool _pool = new();
    private readonly ThreadSafeStopwatch _watch = new();

    [Fact]
    public void A_frame_is_length_ID_channel_and_body()
    {
        ReadOnlySpan<byte> frame = Packet.Encode(
            PacketID.PING, Message.Channel.ALL_GAME_CLIENTS, new Ping { peerID = 1, index = 2 }, leaveOutLength: false);
        Assert.Equal("0008" + "6400" + "1027" + "08011002", Convert.ToHexString(frame));
        Assert.Equal("6400" + "1027" + "08011002", Convert.ToHexString(frame[Packet.LENGTH_HEADER..]));
    }

    /// <summary>However the stream is cut, every frame arrives once, whole and in order.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(10)]
    [InlineData(8192)]
    [InlineData(int.MaxValue)]
    public void A_stream_is_put_together_from_any_pieces(int most)
    {
        var stream = new List<byte>(LoginAnswer("loginsucc"));
        for (uint i = 0; i < 2000; i++)
        {
            stream.AddRange(Frame(new Ping { index = i }));
        }

        var big = new MatchResults();
        big.matchresult.AddRange(Enumerable.Range(0, 2500).Select(i => new MatchResult { uid = (uint)i }));
        stream.AddRange(Frame(big));

        PacketReader.loginSuccess = false;
        Feed(stream.ToArray(), most);

        var packets = new List<Packet>();
        _pool.PopAll(packets);
        Assert.True(PacketReader.loginSuccess);
        Assert.Equal(
            Enumerable.Range(0, 2000).Select(i => (uint)i),
            packets.SkipLast(1).Select(packet => ((Ping)packet.message!).index));
        Assert.Equal(2499u, ((MatchResults)packets[^1].message!).matchresult[^1].uid);
    }

    [Fact]
    public void A_frame_without_a_body_gives_an_empty_record_and_an_unknown_ID_gives_none()
    {
        Feed([.. LoginAnswer("loginfail"), 0, 4, 100, 0, 0, 0, 0, 5, 0xFF, 0xFF, 7, 0, 1], int.MaxValue);
        Assert.Equal(0u, ((Ping)_pool.PopFirst(0, PacketID.PING)!.message!).index);
        Assert.Null(_pool.PopFirst(7, (PacketID)0xFFFF)!.message);
    }

    /// <summary>A body that can't be read costs its own frame; a length that can't be one costs the stream.</summary>
    [Fact]
    public void Nonsense_in_a_stream_is_refused()
    {
        using var log = new LogLines();
        Feed([.. LoginAnswer(""), 0, 6, 100, 0, 0, 0, 0x12, 0x7F, .. Frame(new Ping { index = 3 })], int.MaxValue);
        Assert.Equal(3u, ((Ping)_pool.PopFirst(1, PacketID.PING)!.message!).index);
        Assert.Single(log.Lines);
        Assert.False(new PacketParser().Parse([.. LoginAnswer(""), 0, 3, 1, 2, 3], _pool, _watch));
    }

    [Theory]
    [InlineData("0AFFFFFFFF0F", "a length beyond the frame")]
    [InlineData("0A0208", "a record that is cut off")]
    [InlineData("0A03083210", "an embedded record that ends within a field")]
    [InlineData("08FFFFFFFFFFFFFFFFFFFFFFFFFF01", "an endless number")]
    [InlineData("00", "a field without a number")]
    [InlineData("F301", "a group that never ends")]
    [InlineData("0F", "an encoding that there isn't")]
    public void Hostile_bodies_are_refused(string hex, string what) =>
        Assert.False(Packet.DecodeMessage(PacketID.CHARACTERINFOS, Convert.FromHexString(hex), out _), what);

    [Fact]
    public void Deeply_nested_groups_are_refused()
    {
        byte[] body = Enumerable.Repeat((byte)0x7B, 60000).ToArray();
        Assert.False(Packet.DecodeMessage(PacketID.PING, body, out _));
    }

    /// <summary>Thirty thousand unknown fields take no more than the frame that brought them.</summary>
    [Fact]
    public void Unknown_fields_cost_what_they_measure()
    {
        byte[] body = new byte[60_000];
        for (int i = 0; i < body.Length; i += 2)
        {
            body[i] = 0x78;
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.True(Packet.DecodeMessage(PacketID.PING, body, out _));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5 * body.Length);
    }

    /// <summary>What a newer peer adds comes back unchanged.</summary>
    [Fact]
    public void Unknown_fields_survive()
    {
        const string known = "0801" + "1002";
        const string unknown = "A00605" + "AA060161" + "B306" + "0801" + "B406" + "BD0600000000"
            + "C1060000000000000000";
        var ping = new Ping();
        Assert.True(WireForm.TryDecode(Convert.FromHexString(unknown + known), ping));
        Assert.Equal(known + unknown, Convert.ToHexString(WireForm.Encode(ping)));
    }

    /// <summary>No frame may crash the decoder or take memory out of proportion to its own size.</summary>
    [Fact]
    public void A_million_mutated_frames_do_no_harm()
    {
        var random = new Random(5);
        byte[][] frames = Referee.RecordTypes
            .Select(type => Packet.Encode(Id(type, random), 1, Referee.Filled(type, 9), leaveOutLength: true).ToArray())
            .ToArray();
        var bytes = new byte[frames.Max(frame => frame.Length)];
        for (int i = 0; i < 1_000_000; i++)
        {
            byte[] frame = frames[i % frames.Length];
            frame.CopyTo(bytes, 0);
            for (int hits = random.Next(4); hits >= 0; hits--)
            {
                bytes[random.Next(frame.Length)] = (byte)random.Next(256);
            }

            long before = GC.GetAllocatedBytesForCurrentThread();
            Packet.Decode(bytes.AsSpan(0, random.Next(frame.Length + 1)), leaveOutLength: true);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000 + (500 * frame.Length));
        }
    }

    [Fact]
    public async Task A_reader_takes_what_a_writer_sends_and_says_when_the_stream_ends()
    {
        using var wire = new MemoryStream();
        wire.Write(LoginAnswer("loginsucc"));
        var writer = new PacketWriter(wire);
        writer.Write(PacketID.HEARTBEAT, 0, new HeartBeat { index = 7 });
        wire.Position = 0;

        var ended = new TaskCompletionSource();
        var reader = new PacketReader(wire, _watch, ended.SetResult);
        await ended.Task.WaitAsync(TimeSpan.FromMinutes(1));
        Assert.True(PacketReader.loginSuccess);
        Assert.Null(reader.Read<HeartBeat>(1, PacketID.HEARTBEAT));
        Assert.Equal(7u, reader.Read<HeartBeat>(0, PacketID.HEARTBEAT)!.index);
        Assert.False(wire.CanRead);
    }

    private static PacketID Id(Type type, Random random) =>
        Enum.TryParse(type.Name.ToUpperInvariant(), out PacketID id)
            ? id
            : Enum.GetValues<PacketID>()[random.Next(Enum.GetValues<PacketID>().Length)];

    private static byte[] Frame<T>(T message)
        where T : Message
        => Packet.Encode(Message.ToID(typeof(T)), 1, message, leaveOutLength: false).ToArray();

    private static byte[] LoginAnswer(string text)
    {
        byte[] frame = [0, 0, .. Encoding.UTF8.GetBytes(text)];
        BinaryPrimitives.WriteUInt16BigEndian(frame, (ushort)text.Length);
        return frame;
    }

    private void Feed(ReadOnlySpan<byte> stream, int most)
    {
        var parser = new PacketParser();
        while (!stream.IsEmpty)
        {
            int size = Math.Min(most, stream.Length);
            Assert.True(parser.Parse(stream[..size], _pool, _watch));
            stream = stream[size..];
        }
    }
}
