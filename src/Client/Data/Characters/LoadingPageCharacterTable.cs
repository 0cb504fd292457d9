using Ko;
using Sideline;
using Tables;

/// <summary>Who may be shown while a match loads, for each language.</summary>
[Table("assets/zanragame/res/tables/loadingpagecharacter.csv")]
public static partial class LoadingPageCharacterTable
{
    public sealed class Row
    {
        [RowOf(typeof(CharacterTable))] public int id;
        public bool KOR;
        public bool ENG;
        public bool CHN;
        public bool TWN;
    }

    public const int DefaultLoadingCharacterID = 5;

    public static bool IsCharacterPageEnabled(int _characterID) => Enabled().Exists(row => row.id == _characterID);

    /// <summary>Anyone whom the current language may show, or none.</summary>
    public static Row? GetRandomRow()
    {
        List<Row> enabled = Enabled();
        // Nobody's match may differ because of a picture.
        return enabled.Count == 0 ? null : enabled[Chance.Show.Range(0, enabled.Count)];
    }

    private static List<Row> Enabled() => LocalizationManager.Instance.GetLanguage() switch
    {
        Language.ENG => FindAll_ENG(true),
        Language.CHN => FindAll_CHN(true),
        Language.TWN => FindAll_TWN(true),
        _ => FindAll_KOR(true),
    };
}
