using Sideline;

namespace Zanra;

/// <summary>The panel with the user's statistics. It opens between possessions, and while he holds it.</summary>
public partial class UIPresentCondition : Component
{
    /// <summary>Hold the first and the second half of the rows.</summary>
    public SceneObject leftPanel = null!;
    public SceneObject rightPanel = null!;

    /// <summary>The first row, which the others are copied from: a label for the name, one for the count.</summary>
    public SceneObject item = null!;

    /// <summary>Stands in the panel's place while that is closed.</summary>
    public SceneObject combinedButton = null!;

    /// <summary>The keys of points, rebounds, steals, threes, blocks, loose balls, twos and assists.</summary>
    [Names(NameKind.TextKey)] public string[] labels = [];

    /// <summary>The colour of the rows that have just risen.</summary>
    public Color highlightColor = Color.White;

    public Color? defaultKeyColor;
    public Color? defaultValueColor;
    public PresentConditionManager? presentConditionManager;
    public bool isInitialized;

    /// <summary>The user holds the panel open.</summary>
    public bool isButtonDown;

    public ConditionStruct[] conditions { get; private set; } = [];

    /// <summary>The counts that are shown.</summary>
    public uint[] resultValues { get; private set; } = [];

    public uint currentTurn => GameManager.Current.state.turn;

    public bool Initialze()
    {
        CreateItem();
        isInitialized = true;
        resultValues = new uint[labels.Length];
        SetOpen(false);
        return true;
    }

    public void CreateItem()
    {
        conditions = new ConditionStruct[labels.Length];
        for (int i = 0; i < labels.Length; i++)
        {
            SceneObject row = i == 0 ? item : item.Copy(i < labels.Length / 2 ? leftPanel : rightPanel);
            List<Label> texts = row.GetAllInChildren<Label>(inactiveToo: true);
            (texts[0].Text, texts[1].Text) = (Localization.Localize(labels[i]), "0");
            conditions[i] = new ConditionStruct(texts[0], texts[1]);
            if (i == 0)
            {
                (defaultKeyColor, defaultValueColor) = (texts[0].Tint, texts[1].Tint);
            }
        }
    }

    /// <summary>Shows the counts as they are now, and lights those that have risen since the last time.</summary>
    public void UpdateCondition()
    {
        if (!isInitialized || GameModeHelper.isNotMainMode)
        {
            return;
        }

        presentConditionManager ??= GameManager.Current.ui.commons.presentCondition;
        Span<uint> counts = stackalloc uint[8];
        foreach (ZanraLobby2Game.PlayerResult result in presentConditionManager?.GetUserResults() ?? [])
        {
            ReadOnlySpan<uint> own =
            [
                result.score, result.rebound, result.steal, result.threepoints,
                result.block, result.loose, result.points, result.assist,
            ];
            for (int i = 0; i < own.Length; i++)
            {
                counts[i] += own[i];
            }
        }

        for (int i = 0; i < Math.Min(conditions.Length, counts.Length); i++)
        {
            if (counts[i] > resultValues[i])
            {
                Light(conditions[i], true);
                conditions[i].turn = currentTurn;
            }

            if (counts[i] != resultValues[i])
            {
                conditions[i].value.Text = $"{resultValues[i] = counts[i]}";
            }
        }
    }

    public void SetPanelActive(bool value)
    {
        if (isInitialized && !GameModeHelper.isNotMainMode && !GameManager.Current.m_bMyObserverMode
            && (value || !isButtonDown))
        {
            SetOpen(value);
        }
    }

    /// <summary>Puts out the rows that were lit in an earlier possession.</summary>
    public void SetHighlightText()
    {
        foreach (ConditionStruct row in conditions)
        {
            if (row.turn != currentTurn)
            {
                Light(row, false);
            }
        }
    }

    public void SetButtonDown(bool value)
    {
        if (!GameModeHelper.isNotMainMode)
        {
            isButtonDown = value;
        }
    }

    /// <summary>A finger or a key takes hold of the panel, or lets it go.</summary>
    public void Hold(bool isHeld)
    {
        SetButtonDown(isHeld);
        SetPanelActive(isHeld);
    }

    private void SetOpen(bool isOpen) => (Object.Active, combinedButton.Active) = (isOpen, !isOpen);

    private void Light(in ConditionStruct row, bool isLit)
    {
        row.key.Tint = isLit ? highlightColor : defaultKeyColor;
        row.value.Tint = isLit ? highlightColor : defaultValueColor;
    }

    /// <summary>A row: its name, its count, and the possession in which that has last risen.</summary>
    public record struct ConditionStruct(Label key, Label value, uint turn = 0);
}
