namespace Coach;

/// <summary>What a <see cref="BoxScore"/> counts.</summary>
public enum Tally
{
    Matches,
    Wins,
    Points,

    /// <summary>Times that the side got the ball from the other; its own rebound goes on with the same one.</summary>
    Possessions,

    /// <summary>Own misses that the side got back.</summary>
    Regained,

    /// <summary>Seconds for which it had the ball while there was play.</summary>
    Held,
    Shots,
    Made,

    /// <summary>Shots from within 3.5 m.</summary>
    AtRim,
    MidRange,
    FromArc,

    /// <summary>Shots from beyond 8.5 m.</summary>
    TooFar,
    Marked,
    OfBusiestShooter,
    Passes,

    /// <summary>Possessions that the opponents ended before there was a shot.</summary>
    LostBalls,
    Violations,
    Rebounds,
    Blocks,
    Steals,
    Drives,
    PostUps,
    Screens,

    /// <summary>Of these, those that were in the way of nobody who guards the ball.</summary>
    VainScreens,

    /// <summary>Dives that did not get the ball.</summary>
    VainDives,

    /// <summary>Times that somebody stood about with the ball until his man went for it.</summary>
    Dawdles,
    SpecialMoves,

    /// <summary>Matches in which each task of a story's stage was done. The first is always to win.</summary>
    FirstTask,
    SecondTask,
    ThirdTask,
    Clears,

    /// <summary>Balls brought out behind the arc within 4 s.</summary>
    QuickClears,

    /// <summary>Times that the ball was loose for 3 s, counted for both sides.</summary>
    BallsLeftLying,

    /// <summary>Seconds from the jump ball on, with everything between two attacks.</summary>
    Seconds,

    /// <summary>Of these, for how long there was play.</summary>
    Played,

    /// <summary>How many seconds the shot clock had run at all shots together.</summary>
    Clock,

    /// <summary>Shots before it had run for three seconds.</summary>
    Hasty,

    /// <summary>Turns of the stick by more than a right angle.</summary>
    Reversals,
    PlayerSeconds,

    /// <summary>Seconds for which the opponents held the ball.</summary>
    Defended,

    /// <summary>Of these, for how long two defenders stood within 1.3 m of each other.</summary>
    Bunched,

    /// <summary>Seconds for which a defender was within 3 m of his man, of all defenders together.</summary>
    Guarded,

    /// <summary>Of these, for how long he did not see him.</summary>
    Blind,
}
