namespace BackEnd;

/// <summary>What players say of the characters. An account has one comment on each, and likes those of others.</summary>
public static class CommentRequests
{
    private const int LongestText = 32;
    private const int MostLiked = 3;
    private const int Latest = 6;

    private static readonly Table s_characters = Table.Of("characters");

    [Request]
    public static object GetEvaluationInfo(Call call) => On(call, call.Number("playerid"));

    /// <summary>Takes the place of what the account has said before, whose likes go with it.</summary>
    [Request]
    public static object SendEvaluation(Call call)
    {
        (int uid, int character, string text) = (call.Account.Uid, call.Number("playerid"), call.Words("content"));
        if (s_characters.Find("id", character) is null)
        {
            throw Refusal.Toast("There is no such player.", "没有这名球员。");
        }

        if (text.Length is 0 or > LongestText)
        {
            throw Refusal.Toast($"A comment has up to {LongestText} characters.", $"评论最多{LongestText}字。");
        }

        call.Database.Execute($"DELETE FROM comments WHERE character = {character} AND uid = {uid}");
        call.Database.Execute($"INSERT INTO comments (character, uid, text) VALUES ({character}, {uid}, {text})");
        return On(call, character);
    }

    /// <summary>Likes somebody else's comment, or likes it no more.</summary>
    [Request]
    public static object PraiseEvaluation(Call call)
    {
        (int uid, int id) = (call.Account.Uid, call.Number("id"));
        if (call.Database.Number($"SELECT count(*) FROM comments WHERE id = {id} AND uid <> {uid}") == 0)
        {
            throw Refusal.Toast("That comment is gone.", "这条评论已不存在。");
        }

        if (call.Database.Execute($"DELETE FROM comment_likes WHERE comment = {id} AND uid = {uid}") == 0)
        {
            call.Database.Execute($"INSERT INTO comment_likes VALUES ({id}, {uid})");
        }

        call.Database.Execute(
            $"UPDATE comments SET likes = (SELECT count(*) FROM comment_likes WHERE comment = {id}) WHERE id = {id}");
        return On(call, call.Number("playerid"));
    }

    /// <summary>The most liked comments on a character and, so that new ones can be liked too, the latest.</summary>
    private static object On(Call call, int character) => new
    {
        evaluation_list = call.Database.All(
            $"""
            SELECT id, comments.uid, name, text, likes,
                EXISTS (SELECT 1 FROM comment_likes WHERE comment = id AND uid = {call.Account.Uid})
            FROM comments JOIN accounts ON accounts.uid = comments.uid
            WHERE id IN (SELECT id FROM comments WHERE character = {character} AND likes > 0
                    ORDER BY likes DESC, id DESC LIMIT {MostLiked})
                OR id IN (SELECT id FROM comments WHERE character = {character} ORDER BY id DESC LIMIT {Latest})
            ORDER BY likes DESC, id DESC
            """,
            row => new
            {
                id = row.GetInt32(0),
                uid = row.GetInt32(1),
                playerName = row.GetString(2),
                content = row.GetString(3),
                praiseNum = row.GetInt32(4),
                isPraise = row.GetInt32(5),
            }),
    };
}
