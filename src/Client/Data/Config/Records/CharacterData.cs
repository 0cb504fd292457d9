namespace Config;

/// <summary>
/// A playable character as he was designed; his height is in centimetres. His name in <c>ID</c> and <c>QC</c> comes from
/// the roster, by <c>tools/RecordGenerator</c>.
/// </summary>
public sealed partial record CharacterData(
    int id,
    string name,
    string designName,
    string ch_name,
    int sortOrder,
    string nickName,
    string feature,
    string prefab,
    string animator,
    string position,
    float height,
    float layup,
    float dunk,
    float layInShot,
    float perimeterShot,
    float threePointShot,
    float steal,
    float block,
    float rebound,
    float body,
    float dribble,
    float pass,
    float jump,
    float speed,
    float spirit,
    int owned,
    int coin,
    int cash,
    string vimorSkillName,
    int vimorSkillID,
    int control,
    int location,
    CharacterActivityType activityType,
    IReadOnlyList<int> initSkillID,
    int sex,
    string remarksname) : Table<CharacterData>(id, name)
{
    /// <summary>Points the shortcuts at the rows that are loaded, if any are.</summary>
    public static void LinkConfig()
    {
        if (configs.Count > 0)
        {
            QC.Linked = [.. configs];
        }
    }

    public static partial class QC
    {
        internal static List<CharacterData> Linked { get; set; } = [];

        private static CharacterData? Find(int id) => Linked.Find(row => row.id == id);
    }
}
