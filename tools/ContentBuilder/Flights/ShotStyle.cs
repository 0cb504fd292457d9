namespace Sideline.ContentBuilder.Flights;

/// <summary>What a spectator sees a shot do. The first four score.</summary>
internal enum ShotStyle
{
    /// <summary>Touches nothing but the net.</summary>
    Swish,

    /// <summary>Touches the ring and drops in.</summary>
    Rim,

    /// <summary>The ring throws it up before it drops in.</summary>
    Bounce,

    /// <summary>Off the board.</summary>
    Bank,

    /// <summary>Off the front of the ring, as the shooter sees it.</summary>
    Short,

    Long,
    Left,
    Right,

    /// <summary>Dips into the ring and comes out again.</summary>
    InOut,

    /// <summary>Off the board and the ring.</summary>
    Board,

    /// <summary>Touches nothing.</summary>
    Air,
}
