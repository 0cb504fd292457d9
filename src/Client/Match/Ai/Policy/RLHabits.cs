namespace Zanra;

/// <summary>How the policy's players of one difficulty duel.</summary>
/// <param name="LooksAway">So many seconds lie between two looks at the man whom he guards.</param>
/// <param name="Stance">With him within so many metres he gets down into his stance, in which he is slower.</param>
/// <param name="Tempted">From so many percent on he reaches for the ball of somebody who dribbles.</param>
/// <param name="PullsUp">In so many of a hundred attacks he stops for a jump shot.</param>
/// <param name="PullsUpFrom">
/// So many metres from the ring he stops at least; but who shoots threes best does it behind the arc, unless he spars.
/// </param>
/// <param name="PullsUpTo">So many at most.</param>
/// <param name="WatchesOwnMiss">For so many seconds he looks after his own miss before he goes for it.</param>
/// <param name="Spars">
/// He meets a person who begins to play, and spares him, with team-mates too: no jump shot comes as a surprise.
/// </param>
public sealed record RLHabits(
    float LooksAway, float Stance, int Tempted, int PullsUp, float PullsUpFrom, float PullsUpTo, float WatchesOwnMiss,
    bool Spars);
