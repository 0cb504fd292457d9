/*
 * Fills the inventory with clips, from style rows or by direct calls, and answers which names it
 * holds. Initialize sets the character and empties the categories, then sends each row through
 * AddItemToInventory, which builds clip names from the style type and level; AddItemToCategory
 * files each name and CreateItem looks the clip up for the character's body. Character and style
 * type must therefore be set before anything is added. Each addition also changes the category in
 * use, so the order of additions decides what plays first.
 */
using Row = SkillVimorStyleTable.Row;

namespace Zanra;

/// <content>Where an inventory's animations come from.</content>
public sealed partial class AnimationInventory
{
    public const string POSTFIX_RHAND = "_rhand";
    public const string POSTFIX_LHAND = "_lhand";
    public const string POSTFIX_LEFT = "_left";
    public const string POSTFIX_RIGHT = "_right";
    public const string POSTFIX_LV = "_lv{0}";

    /// <summary>
    /// Keys are base names, without side or level endings; a name added again takes the later
    /// category.
    /// </summary>
    private readonly Dictionary<string, string> _animationNameToCategoryMap = [];

    /// <summary>Begins anew with the animations of the styles that the character has equipped for the action.</summary>
    /// <returns>Whether there were any.</returns>
    public bool Initialize(
        Character _character, CharacterBehaviour.ID charBehav, StyleType _styleType, params string[] categories)
    {
        character = _character;
        styleType = _styleType;
        categoryItems = [];
        _animationNameToCategoryMap.Clear();

        // Training takes the rows of the behaviour being trained and ignores charBehav; it returns
        // true even when the table gives no rows.
        if (GameModeHelper.isTraining && GameManager.Current.trainingManager is { IsDestroyed: false } training)
        {
            List<Row> trained = SkillVimorStyleTable.FindAll_id((int)training.currentBehaviour);
            foreach (Row row in trained)
            {
                AddStyle(row);
            }

            ShareCategories(trained);
            return true;
        }

        List<Row> equipped = character.skill.GetEquippedVimorStyleRows()
            .FindAll(row => row.connect_skill == (int)charBehav);
        // Goes backwards because the last addition plays first: rows A, B, C of one category are
        // stored as C, B, A with the index at 2, so A plays, then B, then C.
        for (int i = equipped.Count - 1; i >= 0; i--)
        {
            AddStyle(equipped[i]);
        }

        ShareCategories(equipped);
        // Counts categories, which exist even if the body lacks their clips, so true does not
        // promise a playable item.
        return categoryItems.Count > 0;
    }

    /// <summary>Adds an animation by its base name; the sides and the skill level add their endings.</summary>
    public bool AddItemToInventory(string category, string animationName, uint vimorStyle = 0, uint level = 1)
    {
        // AddItemToCategory takes the key as it stands, while SetCategory lower-cases it; without
        // this step a mixed-case category would be filled but not found as the one in use.
        category = category.ToLowerInvariant();
        _animationNameToCategoryMap[animationName] = category;
        // Levels 0 and 1 add no ending; level 3 gives "_lv3".
        string suffix = level >= 2 ? string.Format(POSTFIX_LV, level) : "";
        switch (styleType)
        {
            case StyleType.Default:
                AddItemToCategory(category, animationName + suffix, vimorStyle, true);
                break;
            case StyleType.LeftAndRight:
                AddSides(category, animationName, suffix, POSTFIX_LEFT, POSTFIX_RIGHT, vimorStyle);
                break;
            case StyleType.rhandAndlHand:
                AddSides(category, animationName, suffix, POSTFIX_LHAND, POSTFIX_RHAND, vimorStyle);
                break;
        }

        return true;
    }

    /// <summary>
    /// Adds an animation by its full name. Its category becomes the one in use, and it the next to play.
    /// </summary>
    public bool AddItemToCategory(string Category, string animationName, uint vimorStyle, bool isLeft)
    {
        if (!categoryItems.TryGetValue(Category, out ItemList? items))
        {
            items = new ItemList { category = Category };
            categoryItems.Add(Category, items);
        }

        CreateItem(animationName, items, vimorStyle, isLeft);
        SetCategory(Category);
        // One index serves both sides and is taken from the left list, which AddSides fills first;
        // GetItem clamps it if the other side is shorter.
        int count = styleType == StyleType.Default ? items.list.Count : items.leftList.Count;
        if (count >= 2)
        {
            items.m_nCurIndex = count - 1;
        }

        return true;
    }

    /// <summary>Adds an animation to a list, unless the character's body has no such clip.</summary>
    public void CreateItem(string animName, ItemList itemList, uint vimorStyle, bool isLeft)
    {
        if (FindAnimation(animName) is not { } animation)
        {
            return;
        }

        Item item = new()
        {
            isLeft = isLeft,
            vimorStyle = vimorStyle,
            name = animName,
            cancel = animation.FindEvent(CharAnimEvents.cancel),
            ballIn = animation.FindEvent(CharAnimEvents.ballIn),
            ballOut = animation.FindEvent(CharAnimEvents.ballOut),
            rimOut = animation.FindEvent(CharAnimEvents.rimOut),
            secondblock = animation.FindEvent(CharAnimEvents.secondblock),
            jump = animation.FindEvent(CharAnimEvents.jump),
            penetration = animation.FindEvent(CharAnimEvents.penetration),
        };
        // The full list serves one-sided actions, name searches and training, the side lists
        // two-sided actions; all hold the same object.
        itemList.list.Add(item);
        (isLeft ? itemList.leftList : itemList.nonLeftList).Add(item);
    }

    /// <summary>The category of an animation by its base name, or none.</summary>
    public string? GetCategoryByAnimationName(string? animationName)
        => string.IsNullOrEmpty(animationName) ? null : _animationNameToCategoryMap.GetValueOrDefault(animationName);

    public bool Contains(string categoryName)
        => categoryItems.TryGetValue(categoryName, out ItemList? items) && items.list.Count > 0;

    /// <summary>
    /// Compares the full clip name, endings included, and the category exactly as stored.
    /// </summary>
    public bool Contains(string categoryName, string itemName)
        => categoryItems.TryGetValue(categoryName, out ItemList? items)
            && items.list.Exists(item => item.name == itemName);

    /// <summary>Whether any category holds an animation.</summary>
    public bool Has(string itemName)
    {
        foreach ((_, ItemList items) in categoryItems)
        {
            if (FindItem(items.list, itemName) is not null)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Empties the category in use.</summary>
    public void Clear()
    {
        // The category itself stays, now empty, and its index is kept; GetItem returns none for it
        // until something is added.
        ItemList? items = currentList;
        items?.list.Clear();
        items?.leftList.Clear();
        items?.nonLeftList.Clear();
        _animationNameToCategoryMap.Clear();
    }

    private void AddStyle(Row row) => AddItemToInventory(row.category, row.animation, (uint)row.id);

    /// <summary>
    /// Only the left clip is looked for. With "_left" and level 2, "spin" becomes "spin_left_lv2";
    /// if that is missing, "spin_lv2" goes to both sides.
    /// </summary>
    private void AddSides(string category, string name, string suffix, string left, string right, uint vimorStyle)
    {
        bool hasSides = FindAnimation(name + left + suffix) is not null;
        AddItemToCategory(category, name + (hasSides ? left : "") + suffix, vimorStyle, true);
        AddItemToCategory(category, name + (hasSides ? right : "") + suffix, vimorStyle, false);
    }

    /// <summary>Rows that keep no rotation of their own take turns together.</summary>
    private void ShareCategories(List<Row> rows)
    {
        List<string> shared = [];
        foreach (Row row in rows)
        {
            string category = row.category.ToLowerInvariant();
            // A category may be listed only once, since Reset walks this list and would move a
            // repeated one on twice for a single use.
            if (!row.categorize && !shared.Contains(category))
            {
                shared.Add(category);
            }
        }

        if (shared.Count > 0)
        {
            sharedCategoriesList = shared;
        }
    }

    /// <summary>
    /// The same name can exist for one body shape and not for another, so the character needs his
    /// table by now.
    /// </summary>
    private CharacterAnimation? FindAnimation(string name) => CharacterAnimation.Find(character.table!.bodyShape, name);
}
