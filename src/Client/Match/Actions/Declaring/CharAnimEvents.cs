/// <summary>The names of the events in the players' clips that several actions ask for.</summary>
public static class CharAnimEvents
{
    /// <summary>The ball leaves the hands.</summary>
    public const string ballOut = "ball_out";

    /// <summary>The move can be recognised: the banner names it.</summary>
    public const string skillName = "skillName";

    /// <summary>The hands take the ball.</summary>
    public const string ballIn = "ball_in";

    /// <summary>The last moment at which the move can become another one.</summary>
    public const string cancel = "cancel";

    /// <summary>A dunker meets the rim.</summary>
    public const string rimOut = "rim_out";

    public const string jump = "jump";
    public const string land = "land";

    /// <summary>The moment that decides whether a block gets the ball.</summary>
    public const string blockJudgeTiming = "block_judge_timing";

    /// <summary>From here until <see cref="crossOverDisabled"/> a defender who still follows the drive stumbles.</summary>
    public const string crossOverEnabled = "crossOverEnabled";
    public const string crossOverDisabled = "crossOverDisabled";

    /// <summary>From here it is shown over the shooter that he is marked or wide open; without it, never.</summary>
    public const string NO_MARK_EFFECT = "nomark_effect";

    /// <summary>From here until <see cref="inputUnavailable"/> the defender can shake a turn off.</summary>
    public const string inputAvailable = "input_available";
    public const string inputUnavailable = "input_unavailable";

    /// <summary>A blocker may jump again.</summary>
    public const string ready = "ready";

    public const string secondblock = "second_block";

    /// <summary>A driver breaks through.</summary>
    public const string penetration = "penetration";

    /// <summary>From here until <see cref="ankleBreakDisabled"/> a defender who steps aside stumbles.</summary>
    public const string ankleBreakEnabled = "ankleBreakEnabled";
    public const string ankleBreakDisabled = "ankleBreakDisabled";

    /// <summary>From here until <see cref="freezeDisabled"/> a defender who stands still stumbles.</summary>
    public const string freezeEnabled = "freezeEnabled";
    public const string freezeDisabled = "freezeDisabled";

    /// <summary>A defender in the automatic stance flinches.</summary>
    public const string startle = "startled";

    /// <summary>From here until <see cref="ghostOff"/> the player leaves a trail of himself.</summary>
    public const string ghostOn = "fx_ghost_on";
    public const string ghostOff = "fx_ghost_off";
}
