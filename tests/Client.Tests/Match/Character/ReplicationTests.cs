/*
 * Checks what a character tells other machines and how a replica takes over what they tell. The
 * constructor sends all messages through a LocalMessenger, so a test can read them back with
 * ReceiveAll. AddWithAction subscribes to the character's channel, 30000 plus his ID, before
 * anything is sent. Tests of sending use a USER_ORIGINAL and count messages; tests of receiving
 * hand records to a USER_REMOTE and run frames until they take effect. The turn 3 and the
 * animation list set here return in the expected values.
 */
using System.Numerics;
using Sideline;
using Zanra;

public sealed class ReplicationTests : IDisposable
{
    private readonly Players _players = new(GameMode.MULTI_1ON1);

    public ReplicationTests()
    {
        SceneObject transport = new("Transport") { Active = false };
        LocalMessenger loop = transport.Add<LocalMessenger>();
        new SceneObject("Transports").Add<MessengerManager>(manager => manager.localMessenger = loop).mode
            = MessengerManager.Mode.LOCAL;
        GameManager.Current.state = new GameState { behaviour = GameBehaviour.ID.Playing, turn = 3 };
        GameManager.Current.AnimDataList.Clear();
        GameManager.Current.AnimDataList[0] = new AnimationData(null, 0);
        // "Move" is the only clip with a name here, and its 7 is the motionstateid expected below.
        // The other clip that the tests use, "defensive_check_stand", is deliberately unknown.
        GameManager.Current.AnimDataList[7] = new AnimationData("Move", 7);
    }

    public void Dispose() => _players.Dispose();

    [Fact]
    public void A_move_is_told_again_only_when_something_about_it_has_changed()
    {
        Character character = AddWithAction(1, CharacterType.USER_ORIGINAL, out _);
        character.m_fStartShootingTime = 0;
        character.state.targetPosition = new Vec3(1, 0, 5);
        character.state.turn = 3;
        character.SendPacket();
        character.SendPacket();
        // Reading empties the channel, so each later check counts only what has been sent since.
        MovePacket told = Assert.Single(Messenger.ReceiveAll<MovePacket>(30001));
        Assert.Equal((CharacterBehaviour.ID.CharacterMove, 3u, 1f, 5f, 7u), (
            told.behaviour, told.turn, told.targetPosX, told.targetPosZ, told.motionstateid));

        character.state.targetPosition = new Vec3(2, 0, 5);
        character.SendPacket();
        Assert.Single(Messenger.ReceiveAll<MovePacket>(30001));

        // A clip that is not in the list does not count as a change worth a packet.
        character.state.motionstate = "defensive_check_stand";
        character.SendPacket();
        Assert.Empty(Messenger.ReceiveAll<MovePacket>(30001));
    }

    /// <summary>Else the others would see him in it until he runs on.</summary>
    [Theory]
    [InlineData("Move")]
    [InlineData("defensive_check_stand")]
    public void Who_ends_a_stance_where_he_stands_says_so_once(string clip)
    {
        Character character = AddWithAction(1, CharacterType.USER_ORIGINAL, out _);
        character.m_fStartShootingTime = 0;
        character.m_bInter = true;
        character.state.motionstate = clip;
        character.SendPacket();
        character.state.behaviour = CharacterBehaviour.ID.Defstance;
        character.SendPacket();
        // The packets for the move and for the stance are thrown away, so only the return to
        // CharacterMove is counted.
        Messenger.ReceiveAll<MovePacket>(30001);
        character.state.behaviour = CharacterBehaviour.ID.CharacterMove;
        // Place and clip are the same as before, so the change of behaviour alone must bring the
        // packet, even with an unknown clip. The second call repeats it and must stay silent.
        character.SendPacket();
        character.SendPacket();
        Assert.Equal(CharacterBehaviour.ID.CharacterMove, Assert.Single(Messenger.ReceiveAll<MovePacket>(30001)).behaviour);
    }

    /// <summary>Two touches of the stick can fall into one frame.</summary>
    [Fact]
    public void A_dribble_that_turns_as_it_begins_is_told_again_a_moment_later()
    {
        Character character = AddWithAction(1, CharacterType.USER_ORIGINAL, out _);
        GameTime.local = 1;
        character.state.behaviour = CharacterBehaviour.ID.Dribble;
        character.RapidSendDribblePacket();
        Assert.Single(Messenger.ReceiveAll<MovePacket>(30001));

        character.state.targetVelocity = new Vec3(4, 0, 0);
        character.m_bStateChanged = true;
        character.SendCharacterStateIfNeeded(forceSend: true);
        // Even a forced send waits if a packet has already gone out at this moment.
        Assert.Empty(Messenger.ReceiveAll<MovePacket>(30001));
        GameTime.local += 1 / 60f;
        // The clock alone has moved, by one frame, and the held packet goes out without force. Its
        // target lies about a second of running ahead: 4 per second from X = 0 gives roughly 4.
        character.SendCharacterStateIfNeeded(forceSend: false);
        Assert.InRange(Assert.Single(Messenger.ReceiveAll<MovePacket>(30001)).targetPosX, 3.5f, 4.5f);
    }

    [Fact]
    public void Only_who_is_simulated_here_speaks_for_himself()
    {
        Character replica = AddWithAction(2, CharacterType.USER_REMOTE, out _);
        replica.state.targetPosition = new Vec3(1, 0, 5);
        // Three ways to send, each with its own message type, so each type is read separately
        // below.
        replica.SendMovePacket();
        replica.SendStopPacket();
        replica.SendCharacterStateImmediately(replica.state);
        Assert.Empty(Messenger.ReceiveAll<MovePacket>(30002));
        Assert.Empty(Messenger.ReceiveAll<StopPacket>(30002));
        Assert.Empty(Messenger.ReceiveAll<CharacterState>(30002));
    }

    [Fact]
    public void A_replica_takes_over_everything_that_arrived_in_its_next_frame_and_in_order()
    {
        Character replica = AddWithAction(2, CharacterType.USER_REMOTE, out _);
        List<float> yaws = [];
        replica.stateChangedDelegate += state => yaws.Add(state.yaw);
        for (int yaw = 10; yaw <= 30; yaw += 10)
        {
            // A copy is changed, because writing to replica.state itself would apply the yaw
            // before the record has arrived.
            CharacterState record = replica.state.Clone();
            record.yaw = yaw;
            replica.SetCharacterState(record);
        }

        _players.Run(1 / 60.0);
        Assert.Equal([10, 20, 30], yaws);
        // The state before the last is the second record, which shows that the records were
        // applied one after another and not just the newest.
        Assert.Equal(20, replica.prevState.yaw);
        Assert.Empty(replica.receivedStates);
    }

    [Fact]
    public void A_steal_is_sent_at_once_and_holds_the_player_until_it_is_judged()
    {
        Character thief = AddWithAction(1, CharacterType.USER_ORIGINAL, out _);
        thief.packetindex = 4;
        // The new record names neither turn nor index. The sender fills in the game's turn 3 and
        // the character's packetindex 4.
        thief.SendCharacterStateImmediately(new CharacterState { behaviour = CharacterBehaviour.ID.Steal });
        CharacterState sent = Assert.Single(Messenger.ReceiveAll<CharacterState>(30001));
        Assert.Equal((3u, 4u), (sent.turn, sent.packetindex));
        Assert.True(thief.isFreeze);
        Assert.False(thief.input.moveEnable);

        // While he is frozen by the steal, no further state goes out.
        thief.SendCharacterStateImmediately(new CharacterState { behaviour = CharacterBehaviour.ID.Shoot });
        Assert.Empty(Messenger.ReceiveAll<CharacterState>(30001));
    }

    [Fact]
    public void A_replica_walks_to_where_the_shot_is_taken_before_he_takes_it()
    {
        Character replica = AddWithAction(2, CharacterType.USER_REMOTE, out _);
        // These three belong together: the destination, the state to take there and the flag that
        // makes him walk first.
        replica.m_vDest = new Vector3(0, 0, 3);
        replica.futurestate = new CharacterState { behaviour = CharacterBehaviour.ID.CharacterMove, yaw = 45 };
        replica.m_bReserveMove = true;
        _players.Run(0.1);
        // After 0.1 seconds he is on his way but not there, and the reserved yaw of 45 must not
        // show yet.
        Assert.InRange(replica.position.Z, 0.1f, 2.5f);
        Assert.NotEqual(45, replica.state.yaw);

        _players.Run(2);
        // He ends exactly on the spot, not merely near it, and the reservation is cleared once its
        // state has been taken.
        Assert.Equal(new Vector3(0, 0, 3), replica.position);
        Assert.Equal(45, replica.state.yaw);
        Assert.False(replica.m_bReserveMove);
    }

    [Fact]
    public void A_shot_that_another_record_has_overtaken_is_not_taken()
    {
        Character replica = AddWithAction(2, CharacterType.USER_REMOTE, out _);
        replica.m_vDest = new Vector3(0, 0, 3);
        replica.futurestate = new CharacterState { behaviour = CharacterBehaviour.ID.CharacterMove, yaw = 45 };
        replica.m_bReserveMove = true;
        CharacterState later = replica.state.Clone();
        // The later record belongs to the running turn, and its yaw of 10 tells it apart from the
        // reserved 45.
        later.turn = GameManager.Current.state.turn;
        later.yaw = 10;
        CharacterManager.Current.HandleCharacterState(2, false, later);

        // Two seconds were enough for the whole walk in the test before, so a yaw of 10 now means
        // that the reserved state was dropped and not just late.
        _players.Run(2);
        Assert.Equal(10, replica.state.yaw);
    }

    /// <summary>
    /// Adds a character who stands at the origin with a ListeningAction as his CharacterMove, and
    /// listens on his channel from the start, so that no message of his is missed.
    /// </summary>
    private Character AddWithAction(uint id, CharacterType type, out ListeningAction action)
    {
        Messenger.Subscribe(Message.Channel.CHARACTER_CLIENT(id));
        Character character = _players.Add(id, type, 0, Vector3.Zero);
        action = new SceneObject("Actions", character.Object).Add<ListeningAction>();
        character.AddBehaviourToCharacter(action.charBehavID, action);
        return character;
    }
}
