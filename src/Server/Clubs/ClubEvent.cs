namespace BackEnd;

/// <summary>What can happen in a club. Those up to 6 are pushed under these numbers, and all but a wish are logged.</summary>
internal enum ClubEvent
{
    /// <summary>Somebody who has asked to join is told that he is in.</summary>
    Accepted = 1,
    PutOut = 2,

    /// <summary>Who waits for a member's answer has changed, or he has another office.</summary>
    Wish = 3,
    Joined = 4,
    Left = 5,
    NewLeader = 6,
    Founded = 7,
    NewOfficer = 8,

    /// <summary>An officer is a plain member again.</summary>
    Demoted = 9,
}
