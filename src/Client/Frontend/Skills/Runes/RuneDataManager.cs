using Newtonsoft.Json.Linq;

/// <summary>
/// The runes that exist, the levels at which the slots for each kind open, and the runes that the account owns.
/// </summary>
public static class RuneDataManager
{
    public static readonly List<RuneSlotData> atkOpenList = [];
    public static readonly List<RuneSlotData> defOpenList = [];
    public static readonly List<RuneSlotData> hpOpenList = [];
    public static readonly List<RuneBaseData> localRuneList = [];
    [OfAccount]
    public static readonly List<RuneData> ownRuneList = [];

    private static bool s_isAskedFor;

    /// <summary>The runes that lie in slots.</summary>
    public static List<RuneBaseData> EquippedRunes =>
    [
        .. ownRuneList.Where(rune => rune.pos != 0).Select(rune => GetBaseDataByID(rune.dataid))
            .OfType<RuneBaseData>(),
    ];

    /// <summary>The runes that are sold.</summary>
    public static List<RuneBaseData> Offers => localRuneList.FindAll(rune => rune.price > 0);

    /// <summary>The slots of a kind.</summary>
    public static List<RuneSlotData> GetOpenList(int type) => type switch
    {
        1 => atkOpenList,
        2 => defOpenList,
        3 => hpOpenList,
        _ => [],
    };

    /// <summary>The account's level at which a slot opens; 0 when there is no such slot.</summary>
    public static int GetNextSlotOpenLevel(int type, int pos)
        => GetOpenList(type).Find(slot => slot.pos == pos)?.level ?? 0;

    public static RuneBaseData? GetBaseDataByID(int id) => localRuneList.Find(rune => rune.id == id);

    public static bool Owns(int id) => ownRuneList.Exists(rune => rune.dataid == id);

    /// <summary>The kind of a rune: 1 attack, 2 defence, 3 health, 0 when there is no such rune.</summary>
    public static int GetRuneTypeByID(int id)
    {
        Load();
        return GetBaseDataByID(id)?.type ?? 0;
    }

    /// <summary>
    /// Takes over which runes the account owns, and where they lie. A reply that does not say changes nothing.
    /// </summary>
    public static void ReadOwn(string reply)
    {
        Load();
        JToken detail = Reply.Detail(reply);
        if (detail.Has("rune_list"))
        {
            ownRuneList.Clear();
            ownRuneList.AddRange(detail.Items("rune_list").Select(rune => new RuneData
            {
                insid = rune.Int("insid"),
                dataid = rune.Int("dataid"),
                level = rune.Int("level"),
                type = rune.Int("type"),
                pos = rune.Int("pos"),
            }));
        }
    }

    /// <summary>Reads the runes that exist, once.</summary>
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
            rating = rune.Int("rating"),
            value = rune.Int("value"),
            level = rune.Int("level"),
            price = rune.Int("price"),
        }));

        IEnumerable<RuneSlotData> Slots(string key)
            => runes.Items(key).Select(slot => new RuneSlotData { pos = slot.Int("pos"), level = slot.Int("level") });
    }
}
