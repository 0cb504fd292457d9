namespace BackEnd;

/// <summary>What players read of a server in the list, by the client's numbers.</summary>
internal enum ServerStatus
{
    New = 1,
    Busy = 2,
    Closed = 3,
}
