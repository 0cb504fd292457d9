/*
 * Init opens the window for one character at the level of the current seat and fills a text field
 * for each rating, from the saved record if one can be read, else from the table with training
 * added. Typing another valid level moves heroLevel, and with it the key of the record, and loads
 * again. Edits live only in the fields until they are saved through GameToolPlayerPrefs. Closing
 * hands the level back to the seat whether or not anything was saved.
 */
using Sideline;

/// <summary>Changes the ratings that a character has at a level, for test matches alone.</summary>
public sealed class GameToolHeroAbility : Component
{
    private const int HighestLevel = 50;
    private const int HighestStep = 100;

    /// <summary>
    /// The order is that of the codes from LevelLimit, less one: code 3 shows the entry at index 2.
    /// </summary>
    private static readonly string[] levelLimitStr = ["等级不能为空", "等级不能小于1", "等级不能大于50"];
    private static readonly string[] AbilityLimitStr = ["能力值不能为空,请先读取配置表数据", "能力值已到最小值", "能力值已到最大值"];

    public InputField levelInput = null!;

    /// <summary>Who it is about.</summary>
    public Label Name = null!;

    private CharacterData data = null!;
    private int heroLevel;

    /// <summary>
    /// Names the saved record, so heroLevel must be set before anything is loaded or saved:
    /// character 12 at level 30 gives "12_30".
    /// </summary>
    private string Key => $"{data.characterID}_{heroLevel}";

    /// <summary>
    /// Looked up afresh at each use, by the row name of each rating; a row missing under
    /// Window/ability would fail here.
    /// </summary>
    private IEnumerable<(ToolRating Rating, InputField Field)> Fields => ToolRating.All.Select(
        rating => (rating, Object.Find($"Window/ability/{rating.Row}/InputField")!.Get<InputField>()!));

    public void Init(CharacterData hero)
    {
        Object.Active = true;
        data = hero;
        heroLevel = Zanra_GameTool.instance.CurrentPlayerInfo!.heroLevel;
        Name.Text = CharacterDataManager.instance.GetLocalName(hero.characterID);
        levelInput.Text = $"{heroLevel}";
        LoadData();
    }

    /// <summary>Shows the ratings of the level that was typed, once it is one.</summary>
    public void LevelInputValueChange()
    {
        // LevelLimit goes first because int.Parse would throw on empty or non-numeric text. An
        // unchanged level is not loaded again, which would overwrite edits in the fields.
        if (LevelLimit() == 0 && int.Parse(levelInput.Text) is var level && level != heroLevel)
        {
            heroLevel = level;
            LoadData();
        }
    }

    /// <summary>Shows what was saved.</summary>
    public void OnClickLocationBtn()
    {
        if (GameToolPlayerPrefs.TestPlayerAbilityHasSave(Key))
        {
            LoadSaveData();
        }
        else
        {
            Zanra_GameTool.Say("CustomizeInfo15");
        }
    }

    /// <summary>Shows what the table says.</summary>
    public void OnClickReadFromTableBtn()
    {
        if (HasLevel())
        {
            LoadLocalData();
        }
    }

    public void OnClickAddBtn() => Step(1);

    public void OnClickReduceBtn() => Step(-1);

    /// <summary>Saves the ratings for the next matches, and closes.</summary>
    public void OnClickSaveBtn()
    {
        if (!HasLevel())
        {
            return;
        }

        if (Fields.Any(each => !GameToolPlayerPrefs.IsNumber(each.Field.Text, out _)))
        {
            Zanra_GameTool.Say("请输入数字");
            return;
        }

        GameToolPlayerPrefs.SetTestPlayerAbilityData(
            Key, string.Join('&', Fields.Select(each => $"{each.Rating.Name}={each.Field.Text}")));
        OnClickCloseBtn();
    }

    /// <summary>Closes. The seat keeps the level.</summary>
    public void OnClickCloseBtn()
    {
        // This is the last valid level, even if the box now holds something else.
        Zanra_GameTool.instance.CurrentPlayerInfo?.SetHeroLevel(heroLevel);
        Object.Active = false;
    }

    private void LoadData()
    {
        if (GameToolPlayerPrefs.TestPlayerAbilityHasSave(Key))
        {
            LoadSaveData();
        }
        else
        {
            LoadLocalData();
        }
    }

    private void LoadSaveData()
    {
        // Not null here, since both callers have just asked TestPlayerAbilityHasSave for the same
        // key.
        Dictionary<string, int> saved = GameToolPlayerPrefs.RatingsOf(Key)!;
        foreach ((ToolRating rating, InputField field) in Fields)
        {
            // A rating that the record lacks leaves its field as it was.
            field.Text = saved.TryGetValue(rating.Name, out int value) ? $"{value}" : field.Text;
        }
    }

    private void LoadLocalData()
    {
        PlayerAttributeData ratings = HeroDataManager.RowOf(data.characterID, heroLevel);
        foreach ((ToolRating rating, InputField field) in Fields)
        {
            int training = UsersDataManager.instance.GetTrainDatByID(data.characterID, rating.Training);
            field.Text = $"{rating.In(ratings) + training:0.##}";
        }
    }

    /// <summary>Whether the level that was typed is one. If not, the developer is told why.</summary>
    private bool HasLevel()
    {
        if (LevelLimit() is > 0 and int wrong)
        {
            Zanra_GameTool.Say(levelLimitStr[wrong - 1]);
            return false;
        }

        return true;
    }

    /// <summary>What is wrong with the level, counted from 1, or 0.</summary>
    private int LevelLimit()
    {
        bool isNumber = GameToolPlayerPrefs.IsNumber(levelInput.Text, out int level);
        // The number test comes first, as a failed parse leaves level at 0: "" and "-5" give 1,
        // "0" gives 2, "51" gives 3, and "50" passes with 0.
        return !isNumber ? 1 : level < 1 ? 2 : level > HighestLevel ? 3 : 0;
    }

    /// <summary>Changes the chosen ratings by one.</summary>
    private void Step(int by)
    {
        // Each ticked field is judged by itself, so one at its limit does not hold back the
        // others.
        foreach ((_, InputField field) in Fields.Where(each => each.Field.Object.Parent!.Get<Toggle>()!.IsOn))
        {
            if (ToggleLimit(field, by) is > 0 and int wrong)
            {
                Zanra_GameTool.Say(AbilityLimitStr[wrong - 1]);
            }
            else if (GameToolPlayerPrefs.IsNumber(field.Text, out int value))
            {
                field.Text = $"{value + by}";
            }
        }
    }

    /// <summary>What forbids a step, counted from 1, or 0.</summary>
    private static int ToggleLimit(InputField field, int by)
    {
        if (field.Text.Length == 0)
        {
            return 1;
        }

        // Text that is no number passes with 0, and Step then leaves it alone. At 100 a step up
        // gives 3, while a step down is still allowed.
        return !GameToolPlayerPrefs.IsNumber(field.Text, out int value) ? 0
            : value <= 0 && by < 0 ? 2
            : value >= HighestStep && by > 0 ? 3
            : 0;
    }
}
