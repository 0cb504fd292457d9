namespace BackEnd;

public static class FeatRequests
{
    [Request(TellsHoldings = true)]
    public static object GetAchievementInfo(Call call) => new Feats(call.World, call.Account.Uid).Describe();

    [Request]
    public static object SubmitAchievement(Call call) => new Feats(call.World, call.Account.Uid).Submit(call.Number("id"));

    /// <summary>Wears another title, or with 0 none.</summary>
    [Request]
    public static object ChangeAchieveTitle(Call call)
    {
        (int uid, int title_id) = (call.Account.Uid, call.Number("title_id"));
        if (title_id != 0
            && call.Database.Number($"SELECT count(*) FROM titles WHERE uid = {uid} AND id = {title_id}") == 0)
        {
            throw Refusal.Toast("You have not earned this title.", "你还没有获得这个称号。");
        }

        call.Database.Execute($"UPDATE titles SET is_worn = id = {title_id} WHERE uid = {uid}");
        return new { title_id };
    }
}
