public enum ClubNoticeType
{
    /// <summary>The user has been accepted.</summary>
    AgreeApply = 1,
    KickedOutClub = 2,

    /// <summary>Who waits to join the user's club has changed, or whether he answers them.</summary>
    Apply = 3,
    JoinClub = 4,
    LeaveClub = 5,
    TransferCaptain = 6,
}
