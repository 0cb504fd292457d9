/*
 * Describes a skill by its cost in coin, cash and skillpoint, and passes id and name to the base
 * record.
 */
namespace Config;

/// <summary>What a skill costs.</summary>
public sealed record Skill(
    int id,
    string name,
    string designName,
    bool isVimorSkill,
    int coin,
    int cash,
    int skillpoint) : Table<Skill>(id, name)
{
    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        /// <summary>
        /// Each name is an s and the row's id, so s18 is 18 and s20005 is 20005. The ids have gaps,
        /// 18 being followed by 46, so they can't be counted through. Being constants, they are
        /// copied into compiled callers.
        /// </summary>
        public const int
            s18 = 18, s46 = 46, s48 = 48, s102 = 102, s103 = 103, s105 = 105, s201 = 201, s202 = 202, s203 = 203,
            s205 = 205, s207 = 207, s209 = 209, s210 = 210, s211 = 211, s212 = 212, s217 = 217, s301 = 301,
            s302 = 302, s304 = 304, s307 = 307, s308 = 308, s401 = 401, s505 = 505, s603 = 603, s701 = 701,
            s702 = 702, s703 = 703, s704 = 704, s10002 = 10002, s10003 = 10003, s10004 = 10004, s10010 = 10010,
            s10101 = 10101, s10102 = 10102, s10103 = 10103, s10110 = 10110, s10111 = 10111, s10112 = 10112,
            s10113 = 10113, s10114 = 10114, s10115 = 10115, s10201 = 10201, s10301 = 10301, s10401 = 10401,
            s10402 = 10402, s10403 = 10403, s10500 = 10500, s20002 = 20002, s20003 = 20003, s20004 = 20004,
            s20005 = 20005;
    }
}
