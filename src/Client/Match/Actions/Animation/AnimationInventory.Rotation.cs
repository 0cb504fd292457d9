namespace Zanra;

/// <content>
/// Taking turns: what was added last plays first, and every use moves the category one animation back, from the first
/// to the last again.
/// </content>
public sealed partial class AnimationInventory
{
    /// <summary>Categories that move on together, or none.</summary>
    public List<string>? sharedCategoriesList;

    /// <summary>Moves the category in use, and those that share its turn, on to the next animation.</summary>
    public void Reset()
    {
        string used = m_StrCurCategory;
        if (sharedCategoriesList is not null && sharedCategoriesList.Contains(used))
        {
            foreach (string category in sharedCategoriesList)
            {
                if (category != used)
                {
                    Reset(category);
                }
            }
        }

        Reset(used);
    }

    /// <summary>As <see cref="NextItem(string)"/>; while training demonstrates, nothing moves on.</summary>
    public void Reset(string category)
    {
        if (categoryItems.TryGetValue(category, out ItemList? items)
            && !(SideOf(items).Count >= 2 && IsHeldByTraining()))
        {
            NextItem(category);
        }
    }

    public void NextItem() => NextItem(m_StrCurCategory);

    /// <summary>Moves a category on, and forgets how the last animation was turned and stretched.</summary>
    public void NextItem(string category)
    {
        if (!categoryItems.TryGetValue(category, out ItemList? items))
        {
            return;
        }

        int count = SideOf(items).Count;
        if (count >= 2)
        {
            items.m_nCurIndex = items.m_nCurIndex <= 0 ? count - 1 : items.m_nCurIndex - 1;
        }

        data.Reset();
    }

    private static bool IsHeldByTraining()
        => GameModeHelper.isTraining && GameManager.Current.trainingManager is { IsDestroyed: false } training
            && training.trainingState != TrainingManager.State.SkillPlay;
}
