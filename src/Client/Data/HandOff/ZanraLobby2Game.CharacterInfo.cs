public sealed partial class ZanraLobby2Game
{
    /// <summary>One player of the coming match.</summary>
    public sealed class CharacterInfo
    {
        /// <summary>The row of the character table.</summary>
        public uint model;
        public uint characterid;
        public uint skin_index;
        public uint height;
        public string nickName = "";
        public string guildName = "";
        public CharacterType type = CharacterType.USER_ORIGINAL;
        public uint connectlevel = 1;

        /// <summary>0 the home team, 1 the away team.</summary>
        public uint team;
        public uint uid;
        public uint level;

        /// <summary>The stage of the player's ranked division.</summary>
        public uint stage;
        public uint player_rank;
        public uint team_trophy;
        public uint ace;
        public int m_winCount;
        public int m_badgeLevel;

        /// <summary>0 for a human player.</summary>
        public uint ai_type;

        /// <summary>How hard the AI plays.</summary>
        public uint hard;

        public uint mentoid;
        public List<int> mentor_list = [];
        public List<int> synergy_list = [];
        public List<int> position_potential_list = [];
        public List<SkillDetailInfo> skillinfos = [];
        public List<RuneDetailInfo> runes = [];

        public StatData? stat;
        public AIActionProb? aiProb;
        public List<uint>? skills;
        public List<uint>? vimorStyles;
        public List<uint>? passives;
    }
}
