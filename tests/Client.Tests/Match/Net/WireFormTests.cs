/*
 * Checks the record encoder and decoder from three sides. Fixed hex strings pin chosen records
 * byte by byte, protobuf-net encodes each record type for comparison, and clones are compared by
 * their encodings. Referee supplies the types, the filled records and the second encoder, so a new
 * concrete record type is covered without a change here.
 */
using ProtoBuf.Meta;
using Zanra;
using Zanra.Network;

/// <summary>Peers depend on every byte of a record.</summary>
public class WireFormTests
{
    /// <summary>Records with their encodings, worked out by hand.</summary>
    public static TheoryData<Message, string> Encodings => new()
    {
        { new Vec3(1, 0, -2), "0D0000803F 1500000000 1D000000C0" },
        { new LoginReq(), "0800 3000 3800 4000" },
        {
            new LoginReq { uid = 300, id = "", networkKey = "", nickName = "Ä", gameMode = GameMode.MULTI_3ON3_AI0 },
            "08AC02 1200 2200 2A02C384 3006 3800 4000"
        },
        { new SubscribeChannel { channel = 10000 }, "08904E" },
        { new SubscribeChannel { channel = 10000, result = true }, "08904E 1001" },
        { new SettingPacketIndex(), "0800 1500000000" },
        { new ChangeCharacterType { type = CharacterType.AI_ORIGINAL, charID = 5001 }, "1003 188927" },
        { new CharacterCollisionReq { result = -1 }, "0800 10FFFFFFFFFFFFFFFFFF01 1D00000000 2D00000000" },
        {
            new MovePacket { behaviour = CharacterBehaviour.ID.Dribble },
            "0807 1000 1D00000000 2500000000 3500000000 3800"
        },
        {
            new PassBallReq { sender = 1, receiver = 2, startPosition = new Vec3(0, 1, 0), animation = "p" },
            "0801 1002 620F 0D00000000 150000803F 1D00000000 6D00000000 720170 7800"
        },
        {
            new PhysicsBallReq { position = new Vec3() },
            "0800 1000 1D00000000 220F 0D00000000 1500000000 1D00000000 3500000000 4000"
        },
        { new Mark_Check { markcharID = { 1, 300 }, marktargetcharID = 2 }, "0801 08AC02 1002 1800" },
        { new CooldownNotice { endIndex = { -1 } }, "0800 10FFFFFFFFFFFFFFFFFF01" },
        { new CooldownStartNotice { cooldownIndex = 16 }, "0800 1010" },
        { new LoadingStates(), "" },
        {
            new CharacterInfos { charInfos = { new CharacterInfo() } },
            "0A17 0800 1000 1800 2000 2800 3000 4000 4800 5D00000000 7000 1000"
        },
        {
            new CharacterState { behaviour = CharacterBehaviour.ID.Shoot, turn = 1, yaw = -0f, position = new Vec3() },
            "5004 5801 6500000000 F2010F 0D00000000 1500000000 1D00000000"
        },
        {
            new GameState { scores = { 0, 2 }, attackTeam = -1 },
            "0800 1500000000 38FFFFFFFFFFFFFFFFFF01 5000 5002 A00100 A80100"
        },
    };

    public static TheoryData<Type> RecordTypes => new(Referee.RecordTypes);

    /// <summary>
    /// Spaces in the expected hex only group the fields. In "08AC02", 08 is tag 1 as a varint and
    /// AC02 is 300, seven bits at a time with the lowest first. A negative integer takes ten bytes,
    /// as FFFFFFFFFFFFFFFFFF01 for -1. An embedded Vec3 has the length 0F, which is three floats of
    /// one tag byte and four value bytes each.
    /// </summary>
    [Theory]
    [MemberData(nameof(Encodings), DisableDiscoveryEnumeration = true)]
    public void A_record_has_exactly_these_bytes(Message record, string hex) =>
        Assert.Equal(hex.Replace(" ", ""), Convert.ToHexString(WireForm.Encode(record)));

    /// <summary>An independent implementation reads what we write and writes what we read, for every record.</summary>
    [Theory]
    [MemberData(nameof(RecordTypes))]
    public void Every_record_speaks_protocol_buffers(Type type)
    {
        RuntimeTypeModel referee = Referee.Model(type);
        // The empty record shows which fields are written even when unset, and the two filled ones
        // vary the values and lengths.
        foreach (Message record in new[] { Referee.Empty(type), Referee.Filled(type, 1), Referee.Filled(type, 2) })
        {
            byte[] bytes = WireForm.Encode(record).ToArray();
            using var expected = new MemoryStream();
            referee.Serialize(expected, record);
            Assert.Equal(Convert.ToHexString(expected.ToArray()), Convert.ToHexString(bytes));

            Message decoded = Referee.Empty(type);
            Assert.True(WireForm.TryDecode(bytes, decoded));
            // The decoded record is judged by encoding it again, which spares a field by field
            // comparison. This proves something because the same bytes have just matched those of
            // protobuf-net.
            Assert.Equal(Convert.ToHexString(bytes), Convert.ToHexString(WireForm.Encode(decoded)));
        }
    }

    [Theory]
    [MemberData(nameof(RecordTypes))]
    public void A_clone_has_every_field_and_shares_none(Type type)
    {
        Message record = Referee.Filled(type, 3);
        // The encoding is kept as text, a snapshot that later changes to the record cannot reach.
        string before = Convert.ToHexString(WireForm.Encode(record));
        var clone = (Message)type.GetMethod("Clone")!.Invoke(record, null)!;
        if (record is GameState state)
        {
            // The one field that copies leave alone.
            ((GameState)clone).is_turnover = state.is_turnover;
        }

        Assert.Equal(before, Convert.ToHexString(WireForm.Encode(clone)));
        // After the original is changed, the clone must still encode as before. A list or embedded
        // record held by both would show up here.
        Referee.Disturb(record);
        Assert.Equal(before, Convert.ToHexString(WireForm.Encode(clone)));
    }
}
