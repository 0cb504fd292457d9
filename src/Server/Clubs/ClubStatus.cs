namespace BackEnd;

/// <summary>Who may join a club, by the client's numbers.</summary>
internal enum ClubStatus
{
    Open = 1,

    /// <summary>Who is accepted by an officer.</summary>
    ByApplication = 2,
    Closed = 3,
}
