namespace BackEnd;

public static class CommentSample
{
    private const int Pico = 2;

    /// <summary>All the others have something to say of one character.</summary>
    [Sample]
    public static void Fill(Sample sample)
    {
        foreach (int other in sample.Others)
        {
            sample.Database.Execute(
                $"INSERT INTO comments (character, uid, text) VALUES ({Pico}, {other}, {"Never leave him open."})");
        }
    }
}
