namespace BackEnd;

/// <summary>Short notes from friend to friend.</summary>
public static class NoteRequests
{
    private const int LongestTitle = 20;
    private const int LongestText = 200;
    private const int MostNotes = 50;

    [News("new_note")]
    internal static int HasUnread(World world, int uid)
        => (int)world.Database.Number($"SELECT EXISTS (SELECT 1 FROM notes WHERE uid = {uid} AND NOT is_read)");

    [Request]
    public static object SendPaper(Call call)
    {
        (int uid, int friend) = (call.Account.Uid, call.Number("fuid"));
        (string title, string text) = (call.Words("title"), call.Words("msg"));
        if (!call.World.Friends.Are(uid, friend))
        {
            throw Refusal.Toast("You can only write to friends.", "只能给好友留言。");
        }

        if (title.Length is 0 or > LongestTitle || text.Length is 0 or > LongestText)
        {
            throw Refusal.Toast(
                $"A note has up to {LongestTitle} characters above and {LongestText} below.",
                $"标题最多{LongestTitle}字，内容最多{LongestText}字。");
        }

        if (call.Database.Number($"SELECT count(*) FROM notes WHERE uid = {friend}") >= MostNotes)
        {
            throw Refusal.Toast("Your friend has no room for another note.", "对方的留言箱已满。");
        }

        call.Database.Execute($"INSERT INTO notes (uid, sender, title, text) VALUES ({friend}, {uid}, {title}, {text})");
        call.World.News.Tell(friend);
        return new { ifsendsuccess = 1 };
    }

    /// <summary>The caller's notes, the latest first.</summary>
    [Request]
    public static object GetPaperInfo(Call call) => new
    {
        paper_list = call.Database.All(
            $"""
            SELECT notes.id, sender, name, icon, title, text, is_read FROM notes JOIN accounts ON accounts.uid = sender
            WHERE notes.uid = {call.Account.Uid} ORDER BY notes.id DESC
            """,
            row => new
            {
                index = row.GetInt32(0),
                uid = row.GetInt32(1),
                name = row.GetString(2),
                iconid = row.GetInt32(3),
                title = row.GetString(4),
                msg = row.GetString(5),
                read = row.GetInt32(6),
            }),
    };

    [Request]
    public static object ReadPaper(Call call)
    {
        int index = call.Number("index");
        Expect(call.Database.Execute(
            $"UPDATE notes SET is_read = 1 WHERE id = {index} AND uid = {call.Account.Uid}"));
        call.World.News.Tell(call.Account.Uid);
        return new { index };
    }

    [Request]
    public static object DelPaper(Call call)
    {
        int index = call.Number("index");
        Expect(call.Database.Execute($"DELETE FROM notes WHERE id = {index} AND uid = {call.Account.Uid}"));
        call.World.News.Tell(call.Account.Uid);
        return new { index, ifdelsuccess = 1 };
    }

    private static void Expect(int changed)
    {
        if (changed == 0)
        {
            throw Refusal.Toast("That note is gone.", "这条留言已不存在。");
        }
    }
}
