using Newtonsoft.Json.Linq;

/// <summary>The runes that exist, and the levels at which the slots for each kind open.</summary>
public static class RuneDataManager
{
    public static readonly List<RuneSlotData> atkOpenList = [];
    public static readonly List<RuneSlotData> defOpenList = [];
    public static readonly List<RuneSlotData> hpOpenList = [];
    public static readonly List<RuneBaseData> localRuneList = [];

    private static bool s_isAskedFor;

    /// <summary>The kind of a rune: 1 attack, 2 defence, 3 health, 0 when there is no such rune.</summary>
    public static int GetRuneTypeByID(int id)
    {
        Load();
        return localRuneList.Find(rune => rune.id == id)?.type ?? 0;
    }

    /// <summary>Reads the runes, once.</summary>
    public static void Load()
    {
        if (!s_isAskedFor)
        {
            s_isAskedFor = true;
            LobbyTable.LoadText("ch_rune.txt", Read);
        }
    }

    private static void Read(string text)
    {
        JToken runes = JsonUtil.Parse(text);
        atkOpenList.AddRange(Slots("atk_open_list"));
        defOpenList.AddRange(Slots("def_open_list"));
        hpOpenList.AddRange(Slots("hp_open_list"));
        localRuneList.AddRange(runes.Items("runelist").Select(rune => new RuneBaseData
        {
            id = rune.Int("id"),
            name = rune.Text("name"),
            desc = rune.Text("desc"),
            type = rune.Int("type"),
        }));

        IEnumerable<RuneSlotData> Slots(string key)
            => runes.Items(key).Select(slot => new RuneSlotData { pos = slot.Int("pos"), level = slot.Int("level") });
    }
}
