using Tables;
using Zanra;

/// <summary>The buffs of a match: what fires them, whom they reach, what they change and show.</summary>
[Table("assets/zanragame/res/tables/buff.csv")]
public static partial class BuffTable
{
    public sealed class Row
    {
        public int index;
        public string trigger = "";
        public string charBehaviour = "";
        public string ballBehaviour = "";
        public string ballCharBehav = "";
        public string targetCharacter = "";
        public int additiveEffectID;
        public float delay;
        public string resetGameBehaviour = "";
        public bool alwaysResetCharacterBehaviour;
        public bool alwaysResetBallBehaviour;
        public string ignoreUIStates = "";
        public string uiFileName = "";
        public string fxFileName = "";
        public float duration;
        public string buffVariables = "";
        public string targetHasCharBehaviour = "";
        public bool targetIsSameTeam;
        public int coolDownTimeID;
        public string sfxKey = "";
        public string voiceFileName = "";
    }

    public static string[] GetFxNames(Row row) => row.fxFileName.Split(StringUtil.CsvSeparator);

    public static string[] GetUINames(Row row) => row.uiFileName.Split(StringUtil.CsvSeparator);

    public static string[] GetSFXKeys(Row row) => row.sfxKey.Split(StringUtil.CsvSeparator);

    public static string[] GetVoiceFileNames(Row row) => row.voiceFileName.Split(StringUtil.CsvSeparator);

    public static float[] GetBuffVariables(Row row) => row.buffVariables.Split<float>(StringUtil.CsvSeparator);
}
