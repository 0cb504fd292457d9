using Tables;
using Zanra;

/// <summary>The buffs of a match: what fires them, whom they reach, what they change and show.</summary>
[Table("assets/zanragame/res/tables/buff.csv")]
public static partial class BuffTable
{
    public sealed class Row
    {
        [Key] public int index;
        [MemberOf<BuffTrigger>] public string trigger = ""; // empty: only by its number

        // What the character, the ball and the character who moved it must be doing.
        [List, MemberOf<CharacterBehaviour.ID>] public string charBehaviour = "";
        [List, MemberOf<BallBehaviour.ID>] public string ballBehaviour = "";
        [MemberOf<CharacterBehaviour.ID>] public string ballCharBehav = "";

        [MemberOf<BuffTarget>] public string targetCharacter = "";
        [RowOf(typeof(AdditiveEffectCommonTable))] public int additiveEffectID;
        public float delay; // seconds

        // What ends it early.
        [List, MemberOf<GameBehaviour.ID>] public string resetGameBehaviour = "";
        public bool alwaysResetCharacterBehaviour;
        public bool alwaysResetBallBehaviour;

        public string ignoreUIStates = ""; // marked, nicepass, wideopen: shots with these marks hide its signs
        [List, RowOf(typeof(FXTable))] public string uiFileName = "";
        [List, RowOf(typeof(FXTable))] public string fxFileName = "";
        public float duration; // seconds
        public string buffVariables = ""; // numbers that its kind asks for, such as a distance

        // Only for those who know this action.
        [MemberOf<CharacterBehaviour.ID>] public string targetHasCharBehaviour = "";

        public bool targetIsSameTeam; // read by nothing
        [RowOf(typeof(CooldownTimeTable))] public int coolDownTimeID;
        [List] public string sfxKey = "";
        [List] public string voiceFileName = "";
    }

    public static string[] GetFxNames(Row row) => row.fxFileName.Split(StringUtil.CsvSeparator);

    public static string[] GetUINames(Row row) => row.uiFileName.Split(StringUtil.CsvSeparator);

    public static string[] GetSFXKeys(Row row) => row.sfxKey.Split(StringUtil.CsvSeparator);

    public static string[] GetVoiceFileNames(Row row) => row.voiceFileName.Split(StringUtil.CsvSeparator);

    public static float[] GetBuffVariables(Row row) => row.buffVariables.Split<float>(StringUtil.CsvSeparator);
}
