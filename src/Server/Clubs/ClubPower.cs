namespace BackEnd;

/// <summary>What somebody may do in his club, by the client's numbers.</summary>
public enum ClubPower
{
    /// <summary>Everything.</summary>
    Leader = 1,

    /// <summary>Lets others in, and puts members out.</summary>
    Officer = 2,
    Member = 3,
}
