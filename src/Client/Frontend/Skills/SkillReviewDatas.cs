/// <summary>The motions with which the lobby shows what a skill does.</summary>
public sealed class SkillReviewDatas
{
    private const string Table = "skillreview.csv";

    private static SkillReviewDatas? s_instance;

    /// <summary>The characters by their numbers, in the order of their first rows.</summary>
    public readonly OrderedDictionary<int, CharacterItem> characters = [];

    /// <summary>
    /// Read compares these names, case included, with the table's second cell, so renaming one
    /// makes its rows fall back to ME.
    /// </summary>
    public enum BodyType
    {
        GA = 0,
        GB = 1,
        GC = 2,
        MA = 3,
        MB = 4,
        MC = 5,
        MD = 6,
        ME = 7,
        GD = 8,
        WG = 9,
        PW = 10,
        CT = 11,
    }

    public enum AnimationType
    {
        Dunk = 0,
        Layup = 1,
        Pass = 2,
        PassAlleyoop = 3,
        JumpShot = 4,
        Dribble = 5,
        CrowdControl = 6,
        Rebound = 7,
        ChipOut = 8,
    }

    public static SkillReviewDatas instance
    {
        get
        {
            if (s_instance is null)
            {
                // Set before the table is loaded, because Read fills this very object. Later calls
                // return it as it is and don't load again, even if no rows came.
                s_instance = new();
                LobbyTable.Load(Table, s_instance.Read);
            }

            return s_instance;
        }
    }

    /// <summary>
    /// The first row with the skill wins when a character has several. Null if the character is
    /// unknown or has no motion for it.
    /// </summary>
    public AnimationItem? GetAnimItemClipBySkillID(int charId, int skillId)
    {
        Log.Info("skillID :::: " + skillId);
        return characters.GetValueOrDefault(charId)?.animations.Find(motion => motion.skillId == skillId);
    }

    /// <summary>
    /// The enum's name, such as "GA", or "" for an unknown character.
    /// </summary>
    public string GetCharBodyTypeByID(int charId) => characters.GetValueOrDefault(charId)?.type.ToString() ?? "";

    internal void Read(string text)
    {
        foreach (LobbyRow row in LobbyTable.Rows(Table, text, 1))
        {
            // A cell that isn't a number gives 0, so such rows gather under character 0.
            int id = IntOrZero(row.Text(0));
            // Only a character's first row sets his body and model; from later rows just the
            // motion is taken. An unknown body name becomes ME, and the model cell loses its first
            // character, so "M12" would give "12".
            characters.TryAdd(id, new()
            {
                charId = id,
                type = Enum.GetValues<BodyType>().FirstOrDefault(body => body.ToString() == row.Text(1), BodyType.ME),
                modelIndex = string.Concat(row.Text(2).Skip(1)),
            });
            // One motion for each row, in table order. An empty twelfth cell leaves cmds null,
            // while a filled one gives a list, which is empty if no step has a "_". "3o_0.5,x_1"
            // becomes direction 3 with 'o' for 0.5 seconds, then direction -1 with 'x' for 1. If a
            // step names several directions or buttons, the last of each counts.
            characters[id].animations.Add(new()
            {
                type = TypeOf(row.Text(3)),
                offset = new(row.FloatOrZero(4), row.FloatOrZero(5), row.FloatOrZero(6)),
                time = row.FloatOrZero(7),
                clipName = row.Text(8),
                skillId = IntOrZero(row.Text(9)),
                animLength = row.FloatOrZero(10),
                cmds = row.Text(11).Length == 0 ? null : ReadPresses(row),
            });
        }
    }

    private static int IntOrZero(string text) => int.TryParse(text, out int number) ? number : 0;

    /// <summary>
    /// Upper and lower case are the same here, unlike with the body names. A name that isn't
    /// listed, or an empty one, becomes CrowdControl.
    /// </summary>
    private static AnimationType TypeOf(string name) => name.ToLowerInvariant() switch
    {
        "dunk" => AnimationType.Dunk,
        "layup" => AnimationType.Layup,
        "pass" => AnimationType.Pass,
        "jumpshot" => AnimationType.JumpShot,
        "dribble" => AnimationType.Dribble,
        "chipout" => AnimationType.ChipOut,
        _ => AnimationType.CrowdControl,
    };

    /// <summary>"3o_0.5,x_1": direction and button, then the seconds for which they are held.</summary>
    private static List<SkillKeyCmd> ReadPresses(LobbyRow row) =>
    [
        .. row.Text(11).Split(',').Select(step => row with { Cells = step.Split('_') }).Where(
            step => step.Cells.Length >= 2)
            .Select(step => new SkillKeyCmd
            {
                dir = step.Text(0).LastOrDefault(letter => letter is >= '0' and <= '7') is not '\0' and char digit
                    ? digit - '0'
                    : -1,
                cmd = step.Text(0).LastOrDefault("oxstfl".Contains, '0'),
                duration = step.FloatOrZero(1),
            }),
    ];

    /// <summary>The body that shows a character's skills, and its motions.</summary>
    public sealed class CharacterItem
    {
        /// <summary>
        /// The same number as its key in characters.
        /// </summary>
        public int charId;
        public BodyType type;
        public string modelIndex = "";
        /// <summary>
        /// Their order matters, since the search by skill takes the first match.
        /// </summary>
        public List<AnimationItem> animations = [];
    }

    /// <summary>The motion of one skill.</summary>
    public sealed class AnimationItem
    {
        /// <summary>
        /// 0 when the table's cell holds no number.
        /// </summary>
        public int skillId;
        public AnimationType type;
        public System.Numerics.Vector3 offset;
        public float time;
        public string clipName = "";

        /// <summary>In seconds.</summary>
        public float animLength;

        /// <summary>What a player would press for it.</summary>
        public List<SkillKeyCmd>? cmds;
    }

    /// <summary>A direction and a button, held together.</summary>
    public sealed class SkillKeyCmd
    {
        /// <summary>One of eight; -1 for none.</summary>
        public int dir;

        /// <summary>The button's letter; '0' for none.</summary>
        public char cmd;

        /// <summary>In seconds.</summary>
        public float duration;
    }
}
