namespace BackEnd;

public static class CharacterRequests
{
    private static readonly Table s_aiWeights = Table.Of("ai_weights");

    [Request]
    public static object GetPlayers(Call call) => new
    {
        nowdt = call.World.Now,
        player_list = Owned(call),
        skin_list = Replies.None,
        mark_list = Replies.None,
    };

    /// <summary>How gladly the computer tries each play with each character, as the text of a table.</summary>
    [Request]
    public static object GetAIAttributeData(Call call) => s_aiWeights.Text;

    /// <summary>The caller's characters, as every reply lists them.</summary>
    internal static List<object> Owned(Call call) => call.Database.All<object>(
        $"SELECT id, exp, skin FROM characters WHERE uid = {call.Account.Uid} ORDER BY rowid",
        row => new
        {
            id = row.GetInt32(0),
            level = Economy.CharacterLevel(row.GetInt32(1)),
            exp = row.GetInt32(1),
            end_time = 0,
            skin = row.GetInt32(2),
            skill_slots = Replies.None,
            fancy_slots = Replies.None,
        });
}
