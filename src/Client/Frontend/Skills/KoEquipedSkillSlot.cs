using System.Collections;
using Sideline;

/// <summary>A slot for a skill: locked, free or with what is in it, and for how long it was rented.</summary>
public sealed class KoEquipedSkillSlot : Component
{
    private const int Day = 24 * 60 * 60;

    public SceneObject obj_lock = null!;
    public SceneObject obj_empty = null!;
    public Label txt_cash = null!;
    public Label txt_time = null!;

    /// <summary>The ground below a skill.</summary>
    public SceneObject obj_blueBG = null!;

    /// <summary>The mark above it.</summary>
    public SceneObject obj_redBG = null!;
    public DrawingView Icon = null!;

    private Routine? _countdown;

    /// <summary>What is in it.</summary>
    public SkillData? skillData { get; private set; }

    public SlotLevelData? data { get; private set; }

    /// <summary>When its rent ends, in milliseconds.</summary>
    public long endTime { get; private set; }

    public bool flag_lock => obj_lock.Active;

    private long SecondsLeft => (endTime / 1000) - UsersDataManager.now_dt;

    /// <summary>Shows a slot as a character has it.</summary>
    /// <param name="rule">When it opens.</param>
    /// <param name="slot">What the back end says of it; none for one that was never used.</param>
    /// <param name="level">His level.</param>
    internal void Show(SlotLevelData rule, SkillSlotData? slot, int level)
    {
        SetData(rule);
        bool isRented = slot?.endTime / 1000 > UsersDataManager.now_dt;
        bool isOpen = level >= rule.openLevel || isRented;
        SetLocker(!isOpen);
        skillData = isOpen && slot?.id > 0 ? SkillDataManager.instance.GetSkillDataByID(slot.id) : null;
        if (!isOpen)
        {
            txt_time.Text = string.Format(Localization.Localize("SKILLS_OR_FROM"), rule.openLevel);
        }
        else if (isRented && level < rule.openLevel)
        {
            CheckIfOpen(slot!);
        }

        obj_empty.Active = isOpen && skillData is null;
        if (skillData is not null)
        {
            SkillText.ShowIcon(skillData.id, Icon);
            obj_blueBG.Active = obj_redBG.Active = true;
        }
    }

    /// <summary>Takes another slot, of which nothing is known yet.</summary>
    public void SetData(SlotLevelData rule)
    {
        _countdown?.Stop();
        (data, endTime, skillData) = (rule, 0, null);
        obj_blueBG.Active = obj_redBG.Active = obj_empty.Active = false;
        txt_cash.Text = string.Format(Localization.Localize("SKILLS_SLOT_PRICE"), SkillDataManager.skillSlotBuyCash);
        txt_time.Text = "";
    }

    public SlotLevelData? GetData() => data;

    /// <summary>Shows how long an open slot stays open.</summary>
    public void CheckIfOpen(SkillSlotData slot)
    {
        endTime = slot.endTime;
        if (endTime == 0)
        {
            txt_time.Text = Localization.Localize("BUYSKILLINFO4");
        }
        else if (SecondsLeft >= Day)
        {
            txt_time.Text = string.Format(Localization.Localize("SKILLS_DAYS"), SecondsLeft / Day);
        }
        else
        {
            _countdown = Run(OnUpdateSlotTime());
        }

        obj_empty.Active = true;
    }

    /// <summary>Shows that a slot is in use.</summary>
    public void SetEquipedSkillData(SkillSlotData slot)
    {
        obj_blueBG.Active = obj_redBG.Active = true;
        _countdown?.Stop();
    }

    public void SetLocker(bool isLocked) => obj_lock.Active = isLocked;

    private IEnumerator OnUpdateSlotTime()
    {
        while (SecondsLeft >= 1)
        {
            txt_time.Text = TimeManager.GetShortHMMTime2String((int)SecondsLeft);
            yield return Wait.Seconds(1);
        }
    }
}
