using Sideline;

/// <summary>The frame of the mentors' screen, which only comes and goes.</summary>
[NeedsTweens("GameCoachIn", "GameCoachOut")]
public sealed class Ko_GameCoach : KoUIBehaviour
{
    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("GameCoachIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("GameCoachOut");
    }
}
