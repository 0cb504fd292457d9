using Tables;
using Zanra;

/// <summary>The playable models: a row for every skin of every character.</summary>
[Table("assets/zanrashare/res/tables/character.csv")]
public static partial class CharacterTable
{
    public sealed class Row
    {
        [Key] public int id; // the model: one number for each skin of each character
        [RowOf(typeof(CharSetTable))] public int characterid; // the character, whatever the skin
        public int skin_index; // 1 is the one that everybody has
        [Asset(LoadingManager.PATH_CHARACTER_IMAGE), Asset(LoadingManager.PATH_CHARACTER_NAME)]
        [Asset(LoadingManager.PATH_SKILL_IMAGE)]
        public string name = ""; // goes into the names of pictures
        public string fbx = ""; // the body and what it wears
        [RowOf(typeof(BodyTypeTable))] public string bodyShape = ""; // how it moves
        // Absent, not empty, until a row is read: only then are there a position and statistics to look up.
        [MemberOf<Character.GamePosition>] public string positionStr = null!;
        [RowOf(typeof(StatTable)), RowOf(typeof(BasicStatTable)), RowOf(typeof(StatRangeTable))]
        public string statID = null!;
        public float height; // centimetres
        [Asset(PlayerIcons.HeadPath), Asset(UILoadingCharacterSlot.PORTRAIT_IMAGE_PATH)]
        [TextKey(LoadingManager.POST_HERO_STORY)]
        public int skinID; // in the names of portraits and stories

        // From here on mostly for the lobby, which reads this file too and leaves no number empty.
        public int iconID;
        public int ifHasBall;
        public int hand;
        public string prefab = "";
        public string animator = "";
        public string standback_animator = "";
        public string skinName = "";
        public int titleType;
        public int qulity;
        public int getType;
        public string price_list = ""; // kind;seconds;price and a part that is not read, divided by "|"
        public int limit_seconds;
        public int isskin;
        public string attrs = ""; // what the skin adds: statistic;value, divided by "|"
        public string default_attrs = "";
        public string attrs_price = ""; // kind;price
        public string effect = ""; // effect;bone, divided by "|"
        public string showup = "";
        public string skin_rank = "";
        [Asset(AudioManager.Folder + "{0}.ogg")] public string audio = "";
        public string convert_frag2 = "";
        public string frag_num2 = "";

        public float InGameScale; // 0 is 1
        public string papercut = "";
        public string specialshow = "";
        public string showup_time = "";
        public string showend_time = "";
        public string ingamevoice = ""; // the folder of the voice

        private string? _positionStr;
        private Character.GamePosition _position;
        private string? _statID;
        private StatTable.Row? _legacyStat;
        private BasicStatTable.Row? _basicStat;
        private StatRangeTable.Row? _statRange;

        /// <summary>The position that the character is made for. A text that names none is an error.</summary>
        public Character.GamePosition position
        {
            get
            {
                if (_positionStr != positionStr)
                {
                    _position = positionStr.Convert<Character.GamePosition>();
                    _positionStr = positionStr;
                }

                return _position;
            }
        }

        public StatTable.Row? legacyStat
        {
            get
            {
                loadStat();
                return _legacyStat;
            }
        }

        public BasicStatTable.Row? basicStat
        {
            get
            {
                loadStat();
                return _basicStat;
            }
        }

        public StatRangeTable.Row? statRange
        {
            get
            {
                loadStat();
                return _statRange;
            }
        }

        private void loadStat()
        {
            if (_statID != statID)
            {
                _legacyStat = StatTable.Find_id(statID);
                _basicStat = BasicStatTable.Find_id(statID);
                _statRange = StatRangeTable.Find_id(statID);
                _statID = statID;
            }
        }
    }
}
