/// <summary>One look of a character.</summary>
public sealed class SkinData
{
    /// <summary>The <see cref="skinIndex"/> of the look that a character comes with.</summary>
    public const int First = 1;

    /// <summary>What a skin's number lies above that of its model.</summary>
    public const int ModelSpan = 1000;

    public int id;

    /// <summary>The row of the character table.</summary>
    public int model;

    /// <summary>The character.</summary>
    public int playerID;
    public int iconID;

    /// <summary>Which of his looks it is, from 1.</summary>
    public int skinIndex;
    public string fbx = "";
    public string name = "";
    public string prefab = "";
    public string animator = "";

    /// <summary>How he stands while he is not owned.</summary>
    public string standbackAnimator = "";
    public string skinName = "";
    public string titleType = "";
    public string quality = "";
    public int skinRank;
    public int playerGetType;
    public float time_limited;
    public int isSkin;
    public int ifHasBall;
    public int hand;
    public bool showUp;
    public int price_gold;
    public int price_cash;

    /// <summary>The bonuses of which the owner chooses one.</summary>
    public List<SkinAddAttributeData> skinAddAttributeList = [];
    public List<SkinPrice> skinPriceList = [];
    public List<EffectPose> effectPoseList = [];

    /// <summary>The chosen bonus, from 1.</summary>
    public int attr;

    /// <summary>What it costs to choose another bonus.</summary>
    public KoGameCurrency? attr_currency;
    public int attr_defaut;

    /// <summary>The bonus that counts in a match; the look that a character comes with gives none.</summary>
    public SkinAddAttributeData? Bonus => skinIndex == First
        ? null
        : skinAddAttributeList.ElementAtOrDefault(attr - 1) ?? skinAddAttributeList.FirstOrDefault();

    /// <summary>The clip with which he greets in the lobby; may be empty.</summary>
    public string audio = "";
    public int fragConverted;
    public string showUpTime = "";
    public string showEndTime = "";
    public string[] yokeReward = [];
    public int posterjump;
    public string[] piece_num = [];

    /// <summary>What scripts have read out of further cells.</summary>
    public Dictionary<string, object?> extraValues = [];

    public override string ToString() => $"ID:{id} name: {skinName}";
}
