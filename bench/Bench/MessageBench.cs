using Zanra;
using Zanra.Network;

namespace Sideline.Bench;

/// <summary>The record that travels most, as a shot fills it.</summary>
public static class MessageBench
{
    private const int Batch = 1000;

    private static CharacterState Shot => new()
    {
        behaviour = CharacterBehaviour.ID.Shoot,
        turn = 12,
        timeStamp = 61.5f,
        packetindex = 3,
        time = 61.25f,
        position = new Vec3(1.5f, 0, 7.25f),
        targetPosition = new Vec3(1.5f, 0, 7.5f),
        velocity = new Vec3(),
        yaw = 13,
        motionstate = "jumpshot_front_01",
        charanim = "jumpshot_front_01",
        rootAnimScale = new Vec3(1, 1, 1),
        collision = true,
        shootpercent = 47.5f,
        ballPos = new Vec3(1.5f, 2.5f, 7.5f),
        balltime = 61.75f,
        ballanimation = "range_shoot_06_in_3",
        shootfutureposition = new Vec3(1.5f, 0, 7.5f),
        category = "front",
    };

    public static (Action Work, int Rounds) Encode()
    {
        CharacterState state = Shot;
        return Batches(() => WireForm.Encode(state));
    }

    public static (Action Work, int Rounds) Decode()
    {
        byte[] bytes = WireForm.Encode(Shot).ToArray();
        return Batches(() => WireForm.TryDecode(bytes, new CharacterState()));
    }

    public static (Action Work, int Rounds) Loop()
    {
        _ = new Engine();
        LocalMessenger messenger = new SceneObject("Local").Add<LocalMessenger>();
        messenger.Subscribe(1);
        CharacterState state = Shot;
        return Batches(() =>
        {
            messenger.Send(1, state);
            messenger.Receive<CharacterState>(1);
        });
    }

    private static (Action Work, int Rounds) Batches(Action work) => Measures.Often(() =>
    {
        for (int i = 0; i < Batch; i++)
        {
            work();
        }
    });
}
