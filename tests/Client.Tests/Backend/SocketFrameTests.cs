using Sideline;

public sealed class SocketFrameTests : IDisposable
{
    private const string Ok = "923E0A0007006F6BEC3E";
    private const string Empty = "923E08004B04EC3E";

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void FramesComeWholeAndInOrderWhereverTheBytesAreSplit()
    {
        byte[] bytes = Convert.FromHexString(Ok + Empty + "923E0B00D107E7AFAEEC3E");
        for (int cut = 0; cut <= bytes.Length; cut++)
        {
            (HqPacketParser parser, Collector collector) = Open(isPacked: false);
            int taken = parser.Parse(bytes, 0, cut) + parser.Parse(bytes, cut, bytes.Length - cut);
            Assert.Equal([(7, "ok"), (1099, ""), (2001, "篮")], collector.Take());
            Assert.Equal(bytes.Length, taken);
        }
    }

    [Fact]
    public void TheLongestFrameIsDeliveredWithItsLastByte()
    {
        (HqPacketParser parser, Collector collector) = Open(isPacked: false);
        string text = new('x', 65_527);
        foreach (byte[] chunk in SilentBackEnd.Frame(1, text, isPacked: false).Chunk(8191))
        {
            parser.Parse(chunk, 0, chunk.Length);
        }

        Assert.Equal([(1, text)], collector.Take());
    }

    [Theory]
    [InlineData("933E0A0007006F6BEC3E")]
    [InlineData("923E0A0007006F6BEC3F")]
    public void NothingIsDeliveredAfterAWrongSignature(string broken)
    {
        (HqPacketParser parser, Collector collector) = Open(isPacked: false);
        byte[] bytes = Convert.FromHexString(Ok + broken + Ok);
        parser.Parse(bytes, 0, bytes.Length);
        Assert.Equal([(7, "ok")], collector.Take());
    }

    [Theory]
    [InlineData("923E07000700EC3E")]
    [InlineData(Ok)]
    public void WhatCannotBeUnpackedIsAnError(string broken)
    {
        byte[] bytes = Convert.FromHexString(broken);
        Assert.Throws<InvalidDataException>(() => Open(isPacked: true).Parser.Parse(bytes, 0, bytes.Length));
    }

    [Fact]
    public void ScramblingBeginsAnewAfterAHundredUnitsAndLosesNoCharacter()
    {
        byte[] zeros = HqMatchReceiveMsg.EncodeMessage(new string('\0', 101));
        Assert.Equal([.. HqMatchReceiveMsg.xor_table.ToArray().Select(word => (byte)word), zeros[0]], zeros);
        string text = string.Concat(Enumerable.Repeat("🏀\uD7FF\uE000", 100)) + "x🏀";
        Assert.Equal(text, Wire.Scramble(System.Text.Encoding.UTF8.GetString(HqMatchReceiveMsg.EncodeMessage(text))));
    }

    [Fact]
    public void ABufferStoresWholeNumbersInNetworkOrderAndFractionsAsTheyAre()
    {
        DynamicBuffer buffer = new();
        buffer.Write(1);
        buffer.Write(1f);
        buffer.Write("ab");
        buffer.ConvertNetOrder = false;
        buffer.Write((ushort)1);
        Assert.Equal(
            "00000001" + "0000803F" + "0000000261006200" + "0100",
            Convert.ToHexString(buffer.Buffer, 0, buffer.WritePosition));

        buffer.ConvertNetOrder = true;
        buffer.Read(out int number);
        buffer.Read(out float fraction);
        buffer.Read(out string text);
        Assert.Throws<IndexOutOfRangeException>(() => buffer.Read(out int _));
        buffer.Read(out ushort turned);
        Assert.Equal((1, 1f, "ab", 256), (number, fraction, text, (int)turned));
    }

    [Theory]
    [InlineData(0, 1500, true, 2048)]
    [InlineData(0, 3000, true, 8096)]
    [InlineData(0, 7000, true, 8096)]
    [InlineData(0, 7500, false, 1024)]
    [InlineData(4, 1024, true, 1024)]
    public void ABufferMakesRoomBeforeItGrowsAndWritesAllOrNothing(int read, int length, bool fits, int capacity)
    {
        DynamicBuffer buffer = new();
        buffer.Write(7);
        buffer.AddReadPosition(read);
        Assert.Equal((fits, capacity), (buffer.Write(new byte[length], 0, length), buffer.Buffer.Length));
        Assert.Equal(4 - read + (fits ? length : 0), buffer.GetReadRemainBufferLength());
    }

    private static (HqPacketParser Parser, Collector Collector) Open(bool isPacked)
    {
        Collector collector = new SceneObject("Socket").Add<Collector>(socket => socket.ifCompress = isPacked);
        return (new HqPacketParser(collector), collector);
    }

    public sealed class Collector : HqSocket
    {
        private readonly List<(int, string)> _frames = [];

        public List<(int, string)> Take()
        {
            ReadMsg();
            return _frames;
        }

        protected override void OnReceived(HqMatchReceiveMsg frame) => _frames.Add((frame.key, frame.msg));
    }
}
