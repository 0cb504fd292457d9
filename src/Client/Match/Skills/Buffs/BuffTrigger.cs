namespace Zanra;

/// <summary>What begins a buff. The buff table holds the names.</summary>
public enum BuffTrigger
{
    /// <summary>Code that knows the buff's number, or a power charge that hits.</summary>
    BTRIGGER_MANUAL = 0,

    /// <summary>The character begins an action.</summary>
    BTRIGGER_CHAR_BHVR = 1,

    /// <summary>The ball changes its state while the character performs an action.</summary>
    BTRIGGER_BALL_BHVR = 2,

    /// <summary>The authority grants an action that was asked for.</summary>
    BTRIGGER_PENDING_BHVR = 3,

    /// <summary>Somebody is near the character, in any frame.</summary>
    BTRIGGER_DISTANCE = 4,

    /// <summary>The character has an action when the match begins.</summary>
    BTRIGGER_EQUIP_SKILL = 5,

    /// <summary>Somebody is near the character when he begins an action.</summary>
    BTRIGGER_CHAR_BHVR_DIST = 6,
}
