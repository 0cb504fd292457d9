using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The short shot straight out of a catch beside the rim.</summary>
public class QuickNearShot : Shoot
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = ["quicknearshot"] };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.NEAR_SHOT, Search: ShotPoint.Feet)
    {
        Modifiers = (Mentor.JumpshotQuickPrb, Mentor.JumpshotQuickAbs),
        AsksLineByRay = true,
    };

    private string m_CharacterBehaviourID = "";
    private Vector3 m_RimPosition;
    private Vector3 m_RimPositionXZ;

    public override ID charBehavID => ID.QuickNearShot;

    public override bool GrowsFrom(ID action) => action == ID.Receive;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool Initialize()
    {
        m_CharacterBehaviourID = charBehavID.ToString();
        m_RimPosition = rim.Position;
        m_RimPositionXZ = m_RimPosition.YZero();
        return base.Initialize();
    }

    public override void SetAnimationInventory(bool reset = false) => FillInventory(clips);

    public override bool CanBehaviour()
        => isCatchingShortPass
            && VectorEx.DistanceYZero(Define.BASELINE_ORIGIN, position) > Define.TOLLANDRILL_DISTANCE
            && VectorEx.DistanceYZero(m_RimPositionXZ, position) <= Define.QUICKNEARSHOT_DISTANCE;

    public override void ProcessSingleBehaviour() => StartQuickInsideShot();

    public override void ProcessMultiBehaviour() => StartQuickInsideShot();

    public void StartQuickInsideShot()
    {
        animationInventory.SetCategory(m_CharacterBehaviourID);
        BeginClip(position.YZero(), animationInventory.CalcYaw(m_RimPosition), animationInventory.name);
        state.actionmode = CharacterState.ActionMode.Prepare;
        state.actiontype = CharacterState.ActionType.Jumpshot;
        state.ballPos = PointOf(state, ShotPoint.Hand);
        state.collision = false;
        state.shootmarked = stat.shootMarked;
        state.shootpercent = CalculateProbability();
        state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        state.targetPosition = GetMoveStopPosition();
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            state.shootfutureposition = PointOf(state, ShotPoint.Jump);
            NoteBallOut(animationInventory.ballOutTime);
        }

        SendState();
        NotifyStateChanged(false);
        animationInventory.Reset();
    }

    public override void Resolve(CharacterState record)
    {
        bool hasFlight = BallAnimation.Find(s_shot.Flight) is not null;
        RequestDeferredShot(record, hasFlight ? s_shot : s_shot with { Flight = BallBehaviour.Type.LAYUP_NEAR });
    }

    public override void OnAnimEnd(string animState) => _ = CeremonyOnAnimEnd() || KeepOrRunOn();
}
