namespace BackEnd;

/// <summary>What paying a match takes, apart from its result.</summary>
/// <param name="Room">The room's guid.</param>
/// <param name="Queue">What its people had queued for.</param>
/// <param name="Players">Everybody on the court, in the result's order.</param>
/// <param name="Owners">The account that has picked each of them; 0 for none.</param>
/// <param name="IsCustom">Its people have arranged it among themselves.</param>
/// <param name="IsTeamControl">Each of them has led a whole side.</param>
internal sealed record Stakes(
    string Room, int Queue, RoomFile.Player[] Players, int[] Owners, bool IsCustom = false, bool IsTeamControl = false)
{
    /// <summary>One side had no people, or the computer sat where a queue seats people.</summary>
    public bool IsAgainstComputer
    {
        get
        {
            RoomFile.Player[] people = Array.FindAll(Players, player => player.Uid != 0);
            return people.DistinctBy(player => player.Team).Count() < 2
                || (!IsCustom && people.Length < 2 * QueueKind.Of(Queue).SideSize);
        }
    }
}
