/*
 * Keeps penalties by the number of a CharacterBehaviour.ID.
 */
using Tables;
using Zanra;

/// <summary>A penalty for each kind of shot.</summary>
[Table("Assets/ZanraGame/Res/Tables/shootPenalty.csv", Cached = false)]
public static partial class ShootPenaltyTable
{
    public sealed class Row
    {
        [MemberOf<CharacterBehaviour.ID>] public int ZanraMessage;
        public string SkilName = "";
        public float penalty;
        public bool isMark;
    }

    /// <summary>
    /// The cast is needed as the key is a plain int; callers must expect null for an id without a
    /// row.
    /// </summary>
    public static Row? GetPenaltyInfoBySkillID(CharacterBehaviour.ID id) => Find_ZanraMessage((int)id);
}
