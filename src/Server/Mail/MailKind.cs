namespace BackEnd;

/// <summary>What a mail is about, by the numbers of the client's tabs.</summary>
public enum MailKind
{
    News = 1,
    Ladder = 2,
    Rankings = 3,
}
