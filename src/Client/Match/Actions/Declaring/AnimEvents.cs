namespace Zanra;

/// <summary>The names of the events in the players' clips that several actions ask for.</summary>
public static class AnimEvents
{
    /// <summary>The ball leaves the hands.</summary>
    public const string BallOut = "ball_out";

    /// <summary>The move can be recognised: the banner names it.</summary>
    public const string SkillName = "skillName";

    /// <summary>The hands take the ball.</summary>
    public const string BallIn = "ball_in";

    /// <summary>The last moment at which the move can become another one.</summary>
    public const string Cancel = "cancel";

    /// <summary>A dunker meets the rim.</summary>
    public const string RimOut = "rim_out";

    public const string Jump = "jump";
    public const string Land = "land";

    /// <summary>A blocker may jump again.</summary>
    public const string Ready = "ready";

    public const string SecondBlock = "second_block";

    /// <summary>A driver breaks through.</summary>
    public const string Penetration = "penetration";

    /// <summary>From here until <see cref="AnkleBreakDisabled"/> a defender who steps aside stumbles.</summary>
    public const string AnkleBreakEnabled = "ankleBreakEnabled";
    public const string AnkleBreakDisabled = "ankleBreakDisabled";

    /// <summary>From here until <see cref="FreezeDisabled"/> a defender who stands still stumbles.</summary>
    public const string FreezeEnabled = "freezeEnabled";
    public const string FreezeDisabled = "freezeDisabled";

    /// <summary>A defender in the automatic stance flinches.</summary>
    public const string Startled = "startled";

    /// <summary>From here until <see cref="GhostOff"/> the player leaves a trail of himself.</summary>
    public const string GhostOn = "fx_ghost_on";
    public const string GhostOff = "fx_ghost_off";
}
