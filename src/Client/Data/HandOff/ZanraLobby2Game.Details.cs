public sealed partial class ZanraLobby2Game
{
    /// <summary>A skill that a player brings.</summary>
    public sealed class SkillDetailInfo
    {
        public uint id;
        public uint level;
    }

    /// <summary>A rune that a player brings.</summary>
    public sealed class RuneDetailInfo
    {
        public uint id;
        public float value;
    }
}
