using System.Numerics;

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
        AnimationInventory inventory = animationInventory!;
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
        Vector3 handPosition = inventory.GetHandPositionInWorld();
        float now = GameTime.local;
        m_fShootFakeTime = now + inventory.cancelTime;
        m_fSwitchingTime = m_fShootFakeTime + SHOOT_CANCEL_TIME;
        cancelTime = now + SHOOT_CANCEL_TIME;
        m_fCancaleBroadTime = cancelTime;

        Announce(handPosition);
        if (GameModeHelper.singlePlay)
        {
            RequestShot(handPosition);
        }

        inventory.Reset();
    }

    /// <summary>Chooses the animations by the distance, and lets a more special shot go first.</summary>
    private bool GivesWay()
    {
        animationInventory!.SetCategory(TypeToStringLower(FindType()));
        return TryFirst(s_specialShots);
    }

    private void Announce(Vector3 handPosition)
    {
        AnimationInventory inventory = animationInventory!;
        BeginStateAtRest(position, yaw);
        ShowInventoryItem();
        state.isLongPass = isThreePoint;
        state.shootmarked = stat.shootMarked;
        state.ballPos = handPosition;
        character.CharacterStopNow();
        NoteBallOut(inventory.ballOutTime);
        state.targetPosition = GetMoveStopPosition();
        state.shootfutureposition = inventory.GetRootPositionInWorld();
        inventory.SetStateCategory();
        SendState();
        NotifyStateChanged(false);
    }

    /// <summary>Hands the shot to the ball. Whoever has to turn to the rim first can fake for longer.</summary>
    private void RequestShot(Vector3 handPosition)
    {
        float turning = VectorEx.Angle2(Transform.Forward, VectorEx.FromYaw(yaw)) / TurnSpeed;
        shotTime = state.time + turning;
        cancelTime += turning;
        m_fCancaleBroadTime += turning;
        m_fShootFakeTime += turning;

        ShootRequest request = new(FindType(), animationInventory!.ballOutTime, isThreePoint, handPosition, cancelTime);
        SendShootRequest(true, request, new BallAnimationSearch(position));
    }
}
