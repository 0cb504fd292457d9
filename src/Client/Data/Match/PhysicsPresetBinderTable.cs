using Tables;
using Zanra;

/// <summary>Which presets an action draws from.</summary>
[Table("assets/zanragame/res/tables/physicspresetbinder.csv")]
public static partial class PhysicsPresetBinderTable
{
    public sealed class Row
    {
        [MemberOf<CharacterBehaviour.ID>] public string CharacterBehaviour = "";
        public int Type; // the action's own kind of outcome
        [RowOf(typeof(PhysicsPresetTable))] public int PhysicsPreset;
        public float Probability; // its weight among the rows of the same outcome
    }
}
