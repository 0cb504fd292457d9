namespace BackEnd;

/// <summary>What players think of those with whom they have played.</summary>
public static class FeedbackRequests
{
    private const int Like = 1;
    private const int Dislike = 2;

    /// <summary>Likes or dislikes somebody of the caller's last match between people.</summary>
    [Request]
    public static object SetBattleFeedback(Call call)
    {
        (int uid, int of, int feedback) = (call.Account.Uid, call.Number("fuid"), call.Number("feedback"));
        string? room = call.Database.Find(
            $"SELECT room FROM matches WHERE uid = {uid} AND room IS NOT NULL ORDER BY id DESC LIMIT 1",
            row => row.GetString(0));
        if (of == uid || feedback is not (Like or Dislike)
            || call.Database.Number($"SELECT count(*) FROM matches WHERE uid = {of} AND room = {room}") == 0)
        {
            throw Refusal.Toast("You have not just played with that player.", "你刚才没有和这名玩家比赛。");
        }

        if (call.Database.Execute($"""
            INSERT OR IGNORE INTO feedback VALUES ({room}, {uid}, {of}, {feedback == Like})
            """) == 0)
        {
            throw Refusal.Toast("You have judged that player already.", "你已经评价过这名玩家了。");
        }

        return new { fuid = of, feedback };
    }

    /// <summary>How many have liked an account after a match, or disliked it.</summary>
    internal static long Count(Database database, int uid, bool isLike)
        => database.Number($"SELECT count(*) FROM feedback WHERE of_uid = {uid} AND is_like = {isLike}");
}
