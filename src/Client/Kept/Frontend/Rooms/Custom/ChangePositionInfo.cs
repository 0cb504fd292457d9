using Sideline;

/// <summary>A prompt about swapping seats, which either answer only closes.</summary>
public sealed class ChangePositionInfo : Component
{
    public Label? tipLabel;
    public Label? timeLabel;

    public void ShowChangeInfo(CustomModeMatchSlot? slot) => Object.Active = true;

    public void OnAccept() => OnClose();

    public void OnCancel() => OnClose();

    public void OnClose() => Object.Active = false;
}
