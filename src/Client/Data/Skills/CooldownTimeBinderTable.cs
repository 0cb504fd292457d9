using Tables;

/// <summary>Which cooldown an action starts.</summary>
[Table("assets/zanragame/res/tables/cooldowntimebinder.csv")]
public static partial class CooldownTimeBinderTable
{
    public sealed class Row
    {
        public int characterBehaviourID;
        public int index;
        public bool startFromScratch;
    }
}
