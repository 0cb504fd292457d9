/*
 * Lists a character's trainable skills and shows the chosen one in a header. UpdateItems rebuilds
 * the entries, sorts them into four slots and passes the learned IDs to the training manager; an
 * ID without a SkillTrainingTable row gets no entry. UpdateSkillViewButtons works on the entries
 * left by that call, so it has to run after it. SetActive keeps the controls, the curtain and the
 * back-button handler in step with the view.
 */
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>What the character can train: special moves, skills with what belongs to them, and styles.</summary>
public sealed partial class UITrainingSkillView : Component, IBackButtonEventHandler
{
    /// <summary>Said while no skill is chosen.</summary>
    [Names(NameKind.TextKey)] public string defalutHead = "";
    [Names(NameKind.TextKey)] public string defalutText = "";

    public ScrollView scrollRect = null!;
    public SceneObject skillViewSlot_vimor = null!;
    public SceneObject skillViewSlot_related = null!;
    public SceneObject skillViewSlot_normal = null!;
    public SceneObject skillViewSlot_vimorStyle = null!;

    /// <summary>Copied for each skill.</summary>
    public UITrainingSkillItem skillViewItem = null!;

    /// <summary>What is trained: its name, its picture, and the buttons that begin it.</summary>
    public Label selectedName = null!;
    public Label selectedCommand = null!;
    public DrawingView skillIcon = null!;

    private const char Seperator = '*';

    private readonly List<UITrainingSkillItem> items = [];

    /// <summary>Keeps fingers from the court while the list is open.</summary>
    public SceneObject? curtain { get => field.OrNull(); set; }

    public void SetActive(bool value)
    {
        // Handler calls must stay paired: a second close would pop a handler that this view did
        // not add.
        if (Object.Active == value)
        {
            return;
        }

        GameManager.Current.ui.plays.SetControlEnable(!value);
        curtain?.Active = value;
        Object.Active = value;
        if (value)
        {
            InputManager.Instance.AddBackButtonEventHandler(this);
            scrollRect.Offset = default;
        }
        else
        {
            InputManager.Instance.PopBackButtonEventHandler();
        }
    }

    /// <summary>Lists the skills that have a drill anew.</summary>
    public void UpdateItems(List<SkillData> allSkillList, List<SkillData> learnedSkillList, List<ID> vimorCharBehavIDs)
    {
        // The objects go before the list is cleared, since the list is what leads to them.
        items.ForEach(item => item.Object.Destroy());
        items.Clear();
        foreach (ID move in vimorCharBehavIDs)
        {
            AddItem((int)move, skillViewSlot_vimor);
            AddRelatedSkill((int)move);
        }

        List<int> learned = [];
        foreach (int skill in allSkillList.Select(each => each.id))
        {
            AddRelatedSkill(skill);
            // AddItem stands first so that it runs for unlearned skills too. With skills 10 and
            // 11, both having a drill, and only 10 learned, both are listed but learned holds just
            // 10. Swapping the operands would drop 11 from the view.
            if (AddItem(skill, SkillVimorStyleTable.Find_id(skill) is null ? skillViewSlot_normal : skillViewSlot_vimorStyle)
                && learnedSkillList.Exists(each => each.id == skill))
            {
                learned.Add(skill);
            }
        }

        foreach (SceneObject slot in (ReadOnlySpan<SceneObject>)
            [skillViewSlot_vimor, skillViewSlot_related, skillViewSlot_normal, skillViewSlot_vimorStyle])
        {
            // Switches the slot's parent, so whatever else stands under it disappears along with
            // an empty slot. It asks items rather than the slot's children, so entries destroyed
            // above do not count.
            slot.Parent?.Active = items.Exists(item => item.Object.Parent == slot);
        }

        GameManager.Current.trainingManager?.UpdateLearnedList(learned);
    }

    /// <summary>Marks what is trained, and says how it is begun. Keyboard and pad begin there too.</summary>
    public void UpdateSkillViewButtons(int id)
    {
        // When no entry has the ID, as with 0 for no skill, the first entry becomes the starting
        // point for keyboard and pad, though it is not marked as selected.
        UITrainingSkillItem? beginning = GetItem(id) ?? items.FirstOrDefault();
        foreach (UITrainingSkillItem item in items)
        {
            item.SetSelected(item.id == id);
            item.Get<Touchable>()!.IsFirst = item == beginning;
        }

        if (GetItem(id) is not { table: { } row } chosen)
        {
            selectedName.Text = Localization.Localize(defalutHead);
            selectedCommand.Text = Localization.Localize(defalutText);
            skillIcon.Object.Active = false;
            return;
        }

        selectedName.Text = Localization.Localize(row.nameKey);
        // A move with a zone above 0 shows its condition. Otherwise the text up to the first star
        // is used: "X*Y" gives "X", and a text without a star is shown whole.
        selectedCommand.Text = VimorTable.Find_charBehavID(id) is { zone: > 0 }
            ? string.Format(Localization.Localize("DRILL_ZONE"), UIPlayHelper.ConditionOf((CharacterBehaviour.ID)id))
            : Localization.Localize(row.descriptionKey).Split(Seperator)[0];
        skillIcon.Drawing = chosen.icon.Drawing;
        skillIcon.Object.Active = true;
    }

    public UITrainingSkillItem? GetItem(int id) => items.Find(item => item.id == id);

    public bool OnBackButtonEvent()
    {
        // Goes through the menu rather than calling SetActive directly, because the menu also
        // brings back the buttons beside the court.
        GameManager.Current.trainingManager?.ui?.OnCloseSkillView();
        return false;
    }

    protected override void OnCreated() => skillViewItem.Object.Active = false;

    private bool AddItem(int id, SceneObject slot)
    {
        if (SkillTrainingTable.Find_charBehavID(id) is not { } row)
        {
            return false;
        }

        UITrainingSkillItem item = skillViewItem.Object.Copy(slot).Get<UITrainingSkillItem>()!;
        // The slot decides whether the entry counts as a special move, and with that whether a
        // click changes the user's move before the demonstration starts.
        item.Initialize(row, isVimor: slot == skillViewSlot_vimor);
        item.Object.Active = true;
        items.Add(item);
        return true;
    }

    /// <summary>Lists what a skill turns into, unless it begins by itself.</summary>
    private void AddRelatedSkill(int targetCharBehavID)
    {
        // A skill without a row yields an empty loop. Only one step is followed: what a related
        // skill turns into is not looked up in turn. The result of AddItem is ignored, so being
        // related does not put a skill among the learned ones.
        foreach (int related in SkillCommonTable.Find_skill_id(targetCharBehavID)?.relatedCharBehavID
            .Split<int>(StringUtil.CsvSeparator) ?? [])
        {
            if (SkillCommonTable.Find_skill_id(related) is { isDerived: true })
            {
                AddItem(related, skillViewSlot_related);
            }
        }
    }
}
