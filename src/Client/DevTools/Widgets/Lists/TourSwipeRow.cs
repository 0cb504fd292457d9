/// <summary>The row that swipes move on the widgets' scene.</summary>
public sealed class TourSwipeRow : SwipeSlot<TourTile>
{
    /// <inheritdoc/>
    public override void InitBefor()
    {
        base.InitBefor();
        Slot = Object.GetAllInChildren<TourTile>();
    }

    /// <inheritdoc/>
    public override void UpdateAfterHandle()
    {
        for (int i = 0; i < Slot.Count; i++)
        {
            Slot[i].Pick(i == GetCurrentValue());
        }
    }
}
