using System.Numerics;

namespace Zanra;

/// <summary>A shot that has begun turns out to be a pass. Its flight is one of five, by the distance alone.</summary>
public abstract class ShotEndingPass : SkillPass
{
    protected abstract BallBehaviour.PassType passType { get; }

    /// <summary>What follows the grade in the name of the flight.</summary>
    protected abstract string flightEnding { get; }

    public override string FindBallAnimation(float distance, BallBehaviour.PassType passType)
    {
        float way = receiver == null ? 0 : VectorEx.DistanceYZero(position, receiver.position);
        int grade = way <= Define.LAYUP_FAKE_PASS_G1_DISTANCE ? 1
            : way <= Define.LAYUP_FAKE_PASS_G2_DISTANCE ? 2
            : way <= Define.LAYUP_FAKE_PASS_G3_DISTANCE ? 3
            : way <= Define.LAYUP_FAKE_PASS_G4_DISTANCE ? 4
            : 5;
        string flight = $"pass_G{grade}{flightEnding}";
        character.m_fBallDuration = BallAnimation.Find(flight)?.duration ?? 0;
        return flight;
    }

    protected override (BallBehaviour.PassType Type, string Flight, bool IsLong) FlightTo(Character receiver)
    {
        this.receiver = receiver;
        return (passType, FindBallAnimation(0, passType), false);
    }

    protected override bool MayBeNice(CharacterState record) => record.intercepter == 0;

    /// <summary>Writes into the state that the pass begins, facing the rim, and where the shot began.</summary>
    protected PassData BeginOutOfShot(Character receiver)
    {
        Vector3 shotFrom = state.position.OrZero();
        PassData pass = GetPassData(receiver);
        BeginThrow(pass, receiver, pass.lookYaw, pass.charAnim);
        state.shootfutureposition = shotFrom;
        return pass;
    }
}
