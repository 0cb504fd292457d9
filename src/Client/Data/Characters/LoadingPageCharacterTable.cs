using Tables;

/// <summary>Who may be shown while a match loads, for each language.</summary>
[Table("assets/zanragame/res/tables/loadingpagecharacter.csv")]
public static partial class LoadingPageCharacterTable
{
    public sealed class Row
    {
        public int id;
        public bool KOR;
        public bool ENG;
        public bool CHN;
        public bool TWN;
    }
}
