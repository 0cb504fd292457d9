namespace BackEnd;

public static class SkillRequests
{
    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetSkillData(Call call) => new { };

    [Request]
    [StandIn("No skills can be learned.")]
    public static object GetAllSkillInfo(Call call) => new { all_list = Replies.None };

    /// <summary>The slots of each of an account's characters, for skills and for styles.</summary>
    internal static ILookup<(int Character, bool IsFancy), object> Slots(Database database, int uid) => database
        .All(
            $"SELECT character, is_fancy, pos, skill, until FROM skill_slots WHERE uid = {uid} ORDER BY pos",
            row => (
                Of: (row.GetInt32(0), row.GetBoolean(1)),
                Slot: new { id = row.GetInt32(3), pos = row.GetInt32(2), end_dt = row.GetInt64(4) * 1000 }))
        .ToLookup(each => each.Of, each => (object)each.Slot);
}
