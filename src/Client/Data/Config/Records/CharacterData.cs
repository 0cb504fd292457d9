namespace Config;

/// <summary>A playable character as he was designed; his height is in centimetres.</summary>
public sealed record CharacterData(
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

    /// <summary>The rows that scripts know by name.</summary>
    public static class ID
    {
        public const int
            Pico = 2, Sesame = 4, Ridge = 5, Ferry = 8, Saffron = 11, Cricket = 12, Gravel = 13, Moss = 14,
            Linen = 16, Waltz = 17, Thistle = 18, Slant = 21, Osprey = 23, Salvo = 25, Copper = 27, Needle = 28,
            Tundra = 29, Anvil = 30, Beacon = 33, Kettle = 34, Marble = 35, Kestrel = 36, Sleet = 37, Latch = 38,
            Harrow = 39, Whisk = 40, Echo = 41, Crate = 42, Gecko = 43, Lantern = 44, Crane = 45, Skittle = 46,
            Bumper = 47, Chalk = 48, Neon = 49, Vault = 51, Reel = 52, Barrel = 53, Sparrow = 54, Boulder = 55,
            Spark = 56, Willow = 57, Mirage = 58, Noodle = 59, Otter = 60, Paddle = 61, Quartz = 62, Kite = 63,
            Arrow = 64;
    }

    /// <summary>Shortcuts to the rows; all are empty until <see cref="LinkConfig"/> has run.</summary>
    public static class QC
    {
        public static CharacterData? Pico => Find(ID.Pico);
        public static CharacterData? Sesame => Find(ID.Sesame);
        public static CharacterData? Ridge => Find(ID.Ridge);
        public static CharacterData? Ferry => Find(ID.Ferry);
        public static CharacterData? Saffron => Find(ID.Saffron);
        public static CharacterData? Cricket => Find(ID.Cricket);
        public static CharacterData? Gravel => Find(ID.Gravel);
        public static CharacterData? Moss => Find(ID.Moss);
        public static CharacterData? Linen => Find(ID.Linen);
        public static CharacterData? Waltz => Find(ID.Waltz);
        public static CharacterData? Thistle => Find(ID.Thistle);
        public static CharacterData? Slant => Find(ID.Slant);
        public static CharacterData? Osprey => Find(ID.Osprey);
        public static CharacterData? Salvo => Find(ID.Salvo);
        public static CharacterData? Copper => Find(ID.Copper);
        public static CharacterData? Needle => Find(ID.Needle);
        public static CharacterData? Tundra => Find(ID.Tundra);
        public static CharacterData? Anvil => Find(ID.Anvil);
        public static CharacterData? Beacon => Find(ID.Beacon);
        public static CharacterData? Kettle => Find(ID.Kettle);
        public static CharacterData? Marble => Find(ID.Marble);
        public static CharacterData? Kestrel => Find(ID.Kestrel);
        public static CharacterData? Sleet => Find(ID.Sleet);
        public static CharacterData? Latch => Find(ID.Latch);
        public static CharacterData? Harrow => Find(ID.Harrow);
        public static CharacterData? Whisk => Find(ID.Whisk);
        public static CharacterData? Echo => Find(ID.Echo);
        public static CharacterData? Crate => Find(ID.Crate);
        public static CharacterData? Gecko => Find(ID.Gecko);
        public static CharacterData? Lantern => Find(ID.Lantern);
        public static CharacterData? Crane => Find(ID.Crane);
        public static CharacterData? Skittle => Find(ID.Skittle);
        public static CharacterData? Bumper => Find(ID.Bumper);
        public static CharacterData? Chalk => Find(ID.Chalk);
        public static CharacterData? Neon => Find(ID.Neon);
        public static CharacterData? Vault => Find(ID.Vault);
        public static CharacterData? Reel => Find(ID.Reel);
        public static CharacterData? Barrel => Find(ID.Barrel);
        public static CharacterData? Sparrow => Find(ID.Sparrow);
        public static CharacterData? Boulder => Find(ID.Boulder);
        public static CharacterData? Spark => Find(ID.Spark);
        public static CharacterData? Willow => Find(ID.Willow);
        public static CharacterData? Mirage => Find(ID.Mirage);
        public static CharacterData? Noodle => Find(ID.Noodle);
        public static CharacterData? Otter => Find(ID.Otter);
        public static CharacterData? Paddle => Find(ID.Paddle);
        public static CharacterData? Quartz => Find(ID.Quartz);
        public static CharacterData? Kite => Find(ID.Kite);
        public static CharacterData? Arrow => Find(ID.Arrow);

        internal static List<CharacterData> Linked { get; set; } = [];

        private static CharacterData? Find(int id) => Linked.Find(row => row.id == id);
    }
}
