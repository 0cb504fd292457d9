using Tables;
using Zanra;

/// <summary>Which cooldown an action starts.</summary>
[Table("assets/zanragame/res/tables/cooldowntimebinder.csv")]
public static partial class CooldownTimeBinderTable
{
    public sealed class Row
    {
        [MemberOf<CharacterBehaviour.ID>] public int characterBehaviourID;
        [RowOf(typeof(CooldownTimeTable))] public int index;
        public bool startFromScratch; // true: with the action; false: after it
    }
}
