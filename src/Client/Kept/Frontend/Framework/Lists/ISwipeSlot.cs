/// <summary>A row that swipes move, whatever its slots are.</summary>
public interface ISwipeSlot
{
    void InitBefor();

    void InitSwipeControl();

    void InitAfter();

    /// <summary>The slot that was chosen last.</summary>
    int GetCurrentValue();

    /// <summary>Jumps to a slot.</summary>
    void SetCurrentValue(int value);

    /// <summary>Whether the slots follow the swipes.</summary>
    bool isControl();

    /// <summary>Says whether the slots follow the swipes.</summary>
    void SetIsControl(bool isShow);
}
