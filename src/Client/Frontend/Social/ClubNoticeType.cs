public enum ClubNoticeType
{
    /// <summary>The user has been accepted.</summary>
    AgreeApply = 1,
    KickedOutClub = 2,

    /// <summary>Somebody wants to join the user's club.</summary>
    Apply = 3,
    JoinClub = 4,
    LeaveClub = 5,
    TransferCaptain = 6,
}
