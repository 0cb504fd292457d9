namespace Zanra;

/// <content>The beginning of a jump shot: which one, and telling everybody.</content>
public partial class Shoot
{
    public void StartJumpShot()
    {
        if (!mayAttack || (isJumpShot && GivesWay()))
        {
            return;
        }

        mode = Mode.Shoot;
        AnimationInventory inventory = animationInventory;
        if (isJumpShot && Bottomshot)
        {
            inventory.SetCategory(BottomCategory);
        }

        Bottomshot = false;
        isThreePoint = character.IsThreePoint();
        if (isJumpShot && isThreePoint)
        {
            inventory.SetCategory(FarCategory);
        }

        yaw = inventory.CalcYaw(rim.Position);
        float now = GameTime.local;
        m_fShootFakeTime = now + inventory.cancelTime;
        m_fSwitchingTime = m_fShootFakeTime + SHOOT_CANCEL_TIME;
        cancelTime = now + SHOOT_CANCEL_TIME;
        m_fCancaleBroadTime = cancelTime;

        BeginClip(position, yaw);
        state.isLongPass = isThreePoint;
        AnnounceShot(inventory.GetHandPositionInWorld(), inventory.GetRootPositionInWorld());
        if (GameModeHelper.singlePlay)
        {
            AllowForTurning();
            Resolve(state);
        }

        inventory.Reset();
    }

    /// <summary>
    /// Unlike other deferred shots, this one stays open to a fake for a moment, and tells the ball until when.
    /// </summary>
    public override void Resolve(CharacterState record)
    {
        ShootRequest request = new(
            FindType(),
            ballOutTime: SecondsTo(record, CharAnimEvents.ballOut),
            isThreePoint: character.IsThreePoint(),
            ballOutPosition: PointOf(record, ShotPoint.Hand),
            cancelTime: GameTime.local + SHOOT_CANCEL_TIME + SecondsToTurn(record.yaw));
        SendShootRequest(shouldWait: true, request, new BallAnimationSearch(PointOf(record, ShotPoint.Feet)));
    }

    /// <summary>Chooses the animations by the distance, and lets a more special shot go first.</summary>
    private bool GivesWay()
    {
        animationInventory.SetCategory(TypeToStringLower(FindType()));
        return TryFirst(s_specialShots);
    }

    /// <summary>Seconds until the shooter faces a way.</summary>
    private float SecondsToTurn(float toYaw) => VectorEx.Angle2(Transform.Forward, VectorEx.FromYaw(toYaw)) / TurnSpeed;

    /// <summary>Whoever has to turn to the rim first can fake for longer.</summary>
    private void AllowForTurning()
    {
        float turning = SecondsToTurn(yaw);
        shotTime = state.time + turning;
        cancelTime += turning;
        m_fCancaleBroadTime += turning;
        m_fShootFakeTime += turning;
    }
}
