namespace Zanra;

/// <summary>Who gets a buff. The buff table holds the names.</summary>
public enum BuffTarget
{
    BTARGET_BALL_OWNER = 1,

    /// <summary>Whoever the ball's state names: its owner, shooter or passer.</summary>
    BTARGET_BALL_CHARID = 2,

    /// <summary>The character who set the buff off.</summary>
    BTARGET_INVOKER = 3,

    /// <summary>Every opponent who is near enough; with a trigger that measures no distance, the invoker.</summary>
    BTARGET_OPPOSING_TEAM = 4,
}
