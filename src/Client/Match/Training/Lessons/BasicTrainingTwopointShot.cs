using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Jump shots, which always go in here. A fake is a failed attempt.</summary>
public sealed class BasicTrainingTwopointShot : BasicTrainingBehaviour
{
    /// <summary>Said after a basket from inside the line.</summary>
    [Names(NameKind.TextKey)] public string twoPointKey = "";

    /// <summary>Said after one from outside it.</summary>
    [Names(NameKind.TextKey)] public string threePointKey = "";

    /// <summary>Said at the end after a shot that touched nothing but the net, and after any other.</summary>
    [Names(NameKind.TextKey)] public string cleanKey = "";
    [Names(NameKind.TextKey)] public string touchedKey = "";

    public override ID charBehavID => ID.Shoot;

    /// <summary>Counts a basket of the user's; only a jump shot is a success.</summary>
    public void Progress(bool isFailed)
    {
        if (ball.state.charID == user?.charID)
        {
            progressKey = ball.state.threePoint ? threePointKey : twoPointKey;
            successKey = IsClean(ball.state) ? cleanKey : touchedKey;
            CountUsersGoal();
        }
    }

    protected override bool IsTaught(BallState shot) => shot.charBehaviour is ID.Shoot or ID.JumpShotSide;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
    }
}
