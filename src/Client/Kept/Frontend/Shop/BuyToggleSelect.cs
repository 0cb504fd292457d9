using Sideline;

/// <summary>Has the player choose what kind of purchase he wants. Several toggles tell it.</summary>
public sealed class BuyToggleSelect : Component
{
    public List<SelectToggle> selectToggle = [];

    /// <summary>What was chosen last.</summary>
    public int BUYTYPE { get; private set; }

    public void SetToggleTextName(SelectToggle toggle, string text) => toggle.textName?.Text = text;

    public void SetToggleTextTitle(SelectToggle toggle, string text) => toggle.textTitle?.Text = text;

    public void SetAllToggleEnable(bool state) => selectToggle.ForEach(each => each.toggle.IsOn = state);

    public void SetToggleInteractive(SelectToggle toggle, bool state)
        => toggle.toggle.Get<Touchable>()?.Interactable = state;

    /// <summary>Hears a toggle that nobody else hears.</summary>
    public void AddToggleSelectEvent(SelectToggle toggle) => toggle.aParamreturnOKTypeHandle ??= GetOutputToggle;

    public void RemoveToggleSelectEvent(SelectToggle toggle) => toggle.aParamreturnOKTypeHandle -= GetOutputToggle;

    public void AddAllBuyToggleSelectEvent() => selectToggle.ForEach(AddToggleSelectEvent);

    public void RemoveAllBuyToggleSelectEvent() => selectToggle.ForEach(RemoveToggleSelectEvent);

    public void GetOutputToggle(int type) => BUYTYPE = type;
}
