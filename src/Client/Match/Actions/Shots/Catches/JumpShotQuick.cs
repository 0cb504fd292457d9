using System.Numerics;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <summary>The jump shot straight out of a catch.</summary>
public class JumpShotQuick : Shoot
{
    private const string Clip = "jumpshot_quick";

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = [Clip] };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        HasCancelTime = false,
    };

    /// <summary>The middle of the baseline: too close to it there is no room for this shot.</summary>
    public Vector3 shootableOrigin = new(0, 0, 14);

    public override ID charBehavID => ID.JumpShotQuick;

    public override bool GrowsFrom(ID action) => action == ID.Receive;

    public override ActionClips clips => s_clips;

    public override string anim => Clip;

    public override bool CanBehaviour()
        => mayAttack && server && isCatchingShortPass
            && VectorEx.DistanceYZero(shootableOrigin, position) >= Define.JUMPSHOTQUICK_RANGE;

    public override void ProcessSingleBehaviour()
    {
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
        Resolve(state);
        Announce();
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
        state.isLongPass = character.IsThreePoint();
        AnnounceShot(PointOf(state, ShotPoint.Hand), PointOf(state, ShotPoint.Jump));
        animationInventory.Reset();
    }

    public override void Resolve(CharacterState record) => RequestDeferredShot(record, s_shot);

    /// <summary>The chance that it goes in, in percent, with the modifiers that are meant for this shot.</summary>
    public virtual float GetShootPercent() => ShootPercentWith(Mentor.JumpshotQuickPrb, Mentor.JumpshotQuickAbs);

    public override float CalculateProbability()
        => cheat == Cheat.None && !forceToSuccess ? GetShootPercent() : base.CalculateProbability();
}
