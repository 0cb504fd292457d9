namespace Sideline;

/// <summary>What a tween does when it runs more than once. The numbers are known to scripts.</summary>
public enum LoopType
{
    /// <summary>The tween jumps back and begins again.</summary>
    Restart = 0,

    /// <summary>The tween runs back the way it came, its ease reversed too.</summary>
    Yoyo = 1,

    /// <summary>The tween runs back with the same ease as on the way there.</summary>
    YoyoInverse = 2,

    /// <summary>Each run goes on from where the last one ended.</summary>
    Incremental = 3,
}
