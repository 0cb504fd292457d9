using System.Globalization;

/// <summary>
/// A kind of thing in the bag: what using it gives, and in the place of the amount how many are held.
/// </summary>
public sealed class BackPackData : RewardData
{
    public const string LNAME = "toolsName_";
    public const string LDES = "toolsDes_";
    public const string LUSE = "toolsUse_";

    public int id;

    /// <summary>The coins that one of them sells for.</summary>
    public int sell;
    public string icon = "";
    public int useid;
    public int nameid;
    public int desid;

    public BackPackData()
    {
    }

    public BackPackData(int id, int sell, string icon, int useid, int nameid, int desid)
    {
        this.id = id;
        this.sell = sell;
        this.icon = icon;
        this.useid = useid;
        this.nameid = nameid;
        this.desid = desid;
    }

    public BackPackData(RewardData reward)
        : base(reward.RewardType, reward.RewardKey, reward.param, reward.RewardValue)
    {
    }

    public BackPackData(REWARDTYPE type, int key, int param, int value)
        : base(type, key, param, value)
    {
    }

    public BackPackData(int type, int key, int param, int value)
        : base(type, key, param, value)
    {
    }

    public BackPackData(REWARDTYPE type, int key, int value)
        : base(type, key, value)
    {
    }

    public BackPackData(int type, int key, int value)
        : base(type, key, value)
    {
    }

    /// <summary>Its name in the player's language. It is set by the number of its text.</summary>
    public string name
    {
        get => Localization.Localize(LNAME + nameid);
        set => nameid = int.Parse(value, CultureInfo.InvariantCulture);
    }

    /// <summary>Its description in the player's language. It is set by the number of its text.</summary>
    public string des
    {
        get => Localization.Localize(RewardType == REWARDTYPE.SkillFrag ? $"SkillFragDesc{RewardKey}" : LDES + desid);
        set => desid = int.Parse(value, CultureInfo.InvariantCulture);
    }

    /// <summary>How it is used, in the player's language. It is set by the number of its text.</summary>
    public string useway
    {
        get => Localization.Localize(LUSE + useid);
        set => useid = int.Parse(value, CultureInfo.InvariantCulture);
    }

    public BackPackData Clone() => (BackPackData)MemberwiseClone();

    public override string ToString()
        => $"ID:{id} TYPE:{RewardType} EKY:{RewardKey} NAME:{name} DES:{des} USE:{useway} SELL:{sell}";
}
