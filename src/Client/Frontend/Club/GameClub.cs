using Sideline;

/// <summary>The club's screen, which its script fills.</summary>
[NeedsTweens("GameClubIn", "GameClubOut")]
public sealed class GameClub : KoUIBehaviour
{
    public override void PlayOpenAni()
    {
        base.PlayOpenAni();
        CommonFunc.TweenRestartById("GameClubIn");
    }

    public override void PlayStopAni()
    {
        base.PlayStopAni();
        CommonFunc.TweenRestartById("GameClubOut");
    }
}
