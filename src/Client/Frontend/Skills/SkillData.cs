/// <summary>A skill that characters can learn.</summary>
public sealed class SkillData
{
    /// <summary>The <see cref="type"/> of a skill that gives an action.</summary>
    public const int Ordinary = 1;

    /// <summary>The <see cref="type"/> of a skill that changes how an action looks.</summary>
    public const int Style = 2;

    public int id;
    public int icon;
    public string name_en = "";

    /// <summary>Its name in the player's language, whichever that is.</summary>
    public string name_ch = "";
    public int type = Ordinary;

    /// <summary>What it is good for: 1 attack, 2 defence, 3 organisation, 4 to 6 two of them.</summary>
    public int skillType;
    public bool isOpen = true;

    public SkillData()
    {
    }

    public SkillData(int id) => this.id = id;

    public string name => name_en;

    public string desc { get; set; } = "";
}
