using Sideline;

/// <summary>One of a character's looks in the shop's carousel.</summary>
public sealed class ShopLookSlot : CenterViewScrollRectSlot
{
    public CharacterFigure Bust = null!;

    private SkinData? _look;

    /// <summary>It was clicked.</summary>
    public void Choose() => Object.GetInParents<KoShopCharacterDetail>()?.MySkinSlotTurn(index);

    /// <summary>It has come to the middle, or left it.</summary>
    public void SetCentre(bool isCentre)
    {
        isCenter = isCentre;
        Get<Touchable>()?.Interactable = !isCentre;
        if (isCentre && _look is { } look)
        {
            Object.GetInParents<KoShopCharacterDetail>()?.TryOn(look);
        }
    }

    public override void InitSlotData(object? data)
    {
        _look = data as SkinData;
        UpdateUI();
    }

    public override object? GetSlotData() => _look;

    public override void UpdateUI() => Bust.Show(_look?.model ?? 0);
}
