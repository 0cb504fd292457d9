/*
 * Generate cuts a localized text into pages, adds words for zones or for moves that are only
 * trained, and shows the first page. The click methods move current and UpdateUI draws the page it
 * points to. Going on from the last page starts SkillPlay through the training manager.
 */
using Sideline;

namespace Zanra;

/// <summary>The words to a demonstration, page by page. After the last it is the player's turn.</summary>
public sealed partial class UITrainingSkillDescription : Component
{
    public Label uiDescription = null!;
    public Label indicator = null!;
    public Button preve = null!;
    public Button next = null!;

    /// <summary>A special move's text says first what is pressed, and after a star what it does.</summary>
    private static readonly char[] seperators = ['{', '}', '*'];

    private string[] descriptions = [];
    private int current;

    private int maxCount => descriptions.Length;

    public void Generate(string key)
    {
        // Empty pieces are dropped: "{A}*B" gives the pages "A" and "B", and a text of separators
        // alone gives none.
        descriptions = Localization.Localize(key).Split(seperators, StringSplitOptions.RemoveEmptyEntries);
        if (maxCount > 0 && GameManager.Current.trainingManager is { isZoneShown: true })
        {
            descriptions[0] = Utile.Sentences(descriptions[0], Localization.Localize("TRAINING_ZONE"));
        }

        if (GameManager.Current.trainingManager is { } training
            && Character.user?.skill.vimor is { } moves && moves.IsOnlyTrained(training.currentBehaviour))
        {
            string own = SkillTrainingTable.Find_charBehavID((int)moves.original.charBehavID)?.nameKey ?? "";
            string words = string.Format(Localization.Localize("DRILL_ONLY_WORDS"), Localization.Localize(own));
            descriptions = [.. descriptions, words];
        }

        current = 0;
        // Counted after the extra page was added, so that page alone is enough to show the panel.
        Object.Active = maxCount > 0;
        UpdateUI();
    }

    public void UpdateUI()
    {
        if (current < maxCount)
        {
            uiDescription.Text = descriptions[current];
            indicator.Text = $"{current + 1}/{maxCount}";
            preve.Get<Touchable>()!.Interactable = current > 0;
        }
    }

    public void OnPrevClicked()
    {
        current = Math.Max(current - 1, 0);
        UpdateUI();
    }

    public void OnNextClicked()
    {
        // With three pages, current goes from 2 to 3, which is no page, so the attempt begins.
        if (++current < maxCount)
        {
            UpdateUI();
        }
        else
        {
            GameManager.Current.trainingManager?.UpdateTrainingState(TrainingManager.State.SkillPlay);
        }
    }
}
