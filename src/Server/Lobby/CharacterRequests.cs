namespace BackEnd;

public static class CharacterRequests
{
    private static readonly Table s_aiWeights = Table.Of("ai_weights");

    [Request]
    public static object GetPlayers(Call call) => new
    {
        nowdt = call.World.Now,
        player_list = Owned(call.Database, call.Account.Uid),
        skin_list = call.Database.All(
            $"SELECT id, until, attribute FROM skins WHERE uid = {call.Account.Uid} ORDER BY rowid",
            row => new { id = row.GetInt32(0), end_dt = row.GetInt64(1), attribute = row.GetInt32(2) }),
        mark_list = Replies.None,
    };

    /// <summary>How gladly the computer tries each play with each character, as the text of a table.</summary>
    [Request]
    public static object GetAIAttributeData(Call call) => s_aiWeights.Text;

    /// <summary>An account's characters, as every reply lists them.</summary>
    internal static List<object> Owned(Database database, int uid)
    {
        ILookup<(int Character, bool IsFancy), object> slots = SkillRequests.Slots(database, uid);
        return database.All<object>(
            $"SELECT id, exp, skin, until FROM characters WHERE uid = {uid} ORDER BY rowid",
            row => new
            {
                id = row.GetInt32(0),
                level = Economy.CharacterLevel(row.GetInt32(1)),
                exp = row.GetInt32(1),
                end_time = row.GetInt64(3),
                skin = row.GetInt32(2),
                skill_slots = slots[(row.GetInt32(0), false)],
                fancy_slots = slots[(row.GetInt32(0), true)],
            });
    }
}
