using Tables;

/// <summary>Which presets an action draws from.</summary>
[Table("assets/zanragame/res/tables/physicspresetbinder.csv")]
public static partial class PhysicsPresetBinderTable
{
    public sealed class Row
    {
        public string CharacterBehaviour = "";
        public int Type;
        public int PhysicsPreset;
        public float Probability;
    }
}
