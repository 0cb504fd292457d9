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

    private static readonly HashSet<int> s_shown = [];

    /// <summary>Anyone whom the current language may show, and nobody twice before all were shown; or none.</summary>
    public static Row? GetRandomRow()
    {
        List<Row> enabled = Enabled();
        if (enabled.TrueForAll(row => s_shown.Contains(row.id)))
        {
            s_shown.Clear();
        }

        List<Row> unseen = enabled.FindAll(row => !s_shown.Contains(row.id));
        if (unseen.Count == 0)
        {
            return null;
        }

        // Nobody's match may differ because of a picture.
        Row chosen = unseen[Chance.Show.Range(0, unseen.Count)];
        s_shown.Add(chosen.id);
        return chosen;
    }

    private static List<Row> Enabled() => LocalizationManager.Instance.GetLanguage() switch
    {
        Language.ENG => FindAll_ENG(true),
        Language.CHN => FindAll_CHN(true),
        Language.TWN => FindAll_TWN(true),
        _ => FindAll_KOR(true),
    };
}
