using System.Numerics;

namespace Zanra;

/// <summary>
/// The animations of one action, in named categories. Each use of a category brings its next animation; the side of a
/// two-sided action is chosen beforehand. The chosen category travels in the character's state, so that everybody sees
/// the same animation.
/// </summary>
public sealed partial class AnimationInventory
{
    public const float DEFAULT_CANCEL_TIME = 0;

    /// <summary>The category of a state whose action has only just begun.</summary>
    internal const string NewCategory = "new";

    public Character character = null!;

    /// <summary>The side that a two-sided action uses.</summary>
    public bool isLeft = true;

    public StyleType styleType;
    public Data data = new();
    public Dictionary<string, ItemList> categoryItems = [];

    private string _strCurCategory = "";

    public enum StyleType
    {
        Default = 0,
        LeftAndRight = 1,
        rhandAndlHand = 2,
    }

    /// <summary>The category in use; during a replay the recorded one.</summary>
    public string m_StrCurCategory
    {
        get => recordedCategory ?? _strCurCategory;
        set => _strCurCategory = value;
    }

    /// <summary>The animation to play now, or none.</summary>
    public Item? current => GetItem(m_StrCurCategory);

    public ItemList? currentList => categoryItems.GetValueOrDefault(m_StrCurCategory);

    public bool hasItem => current is not null;

    public string name => current?.name ?? "";

    public uint vimorStyle => current?.vimorStyle ?? 0;

    public float ballInTime => current?.ballIn?.time ?? DEFAULT_CANCEL_TIME;

    public float ballOutTime => current?.ballOut?.time ?? DEFAULT_CANCEL_TIME;

    public float cancelTime => current?.cancel?.time ?? DEFAULT_CANCEL_TIME;

    public float secondblock_time => current?.secondblock?.time ?? DEFAULT_CANCEL_TIME;

    public float percentVariationTime => current?.penetration?.time ?? DEFAULT_CANCEL_TIME;

    public bool haveCancel => current?.cancel is not null;

    public bool haveRimOut => current?.rimOut is not null;

    public bool havejump => current?.jump is not null;

    public bool havePenetration => current?.penetration is not null;

    public bool haveBallOut => current?.ballOut is not null;

    public float yaw => data.yaw;

    public Vector3 scale => data.scale;

    private string? recordedCategory
        => ReplayManager.isReplayingMode && character.state.category != NewCategory ? character.state.category : null;

    public void SetCategory(string _categoryName)
    {
        _strCurCategory = _categoryName.ToLowerInvariant();
        character.state.category = _strCurCategory;
    }

    public void SetCategory(string categoryName, bool isLeft)
    {
        if (styleType != StyleType.Default)
        {
            this.isLeft = isLeft;
        }

        SetCategory(categoryName);
    }

    /// <summary>Writes the category in use into the character's state.</summary>
    public void SetStateCategory() => character.state.category = m_StrCurCategory;

    /// <summary>
    /// The animation that a category would play now, or none. A character that is played elsewhere plays what its state
    /// says.
    /// </summary>
    public Item? GetItem(string _category)
    {
        string category = recordedCategory ?? AdoptReceivedCategory() ?? _category;
        if (!categoryItems.TryGetValue(category, out ItemList? items))
        {
            return null;
        }

        List<Item> list = SideOf(items);
        if (!character.server && FindItem(list, character.state.motionstate) is { } played)
        {
            return played;
        }

        if (items.list.Count > 0 && IsShownByTraining())
        {
            return items.list[0];
        }

        return list.Count == 0 ? null : list[Math.Clamp(items.m_nCurIndex, 0, list.Count - 1)];
    }

    private static Item? FindItem(List<Item> items, string name)
    {
        foreach (Item item in items)
        {
            if (item.name == name)
            {
                return item;
            }
        }

        return null;
    }

    private List<Item> SideOf(ItemList items)
        => styleType == StyleType.Default ? items.list : isLeft ? items.leftList : items.nonLeftList;

    /// <summary>The category of a state that has just been received, or none.</summary>
    private string? AdoptReceivedCategory()
    {
        if (GameModeHelper.singlePlay || ReplayManager.isReplayingMode)
        {
            return null;
        }

        bool isFresh = character.m_bReCalc;
        character.m_bReCalc = false;
        string received = character.state.category;
        if (character.server || !isFresh || received == NewCategory || received == _strCurCategory)
        {
            return null;
        }

        return _strCurCategory = received;
    }

    /// <summary>
    /// Skill training demonstrates the first animation and lets the player try all of them, unless he trains a style:
    /// that is nothing but its animation.
    /// </summary>
    private static bool IsShownByTraining()
        => GameModeHelper.isTraining && GameManager.Current.trainingManager is { IsDestroyed: false } training
            && (training.trainingState is not (TrainingManager.State.SkillPlay or TrainingManager.State.Free)
                || SkillVimorStyleTable.Find_id((int)training.currentBehaviour) is not null);
}
