using Sideline;

/// <summary>Offers characters, or looks of them.</summary>
public sealed class GameToolSelectHero : Component
{
    public ScrollableAreaController heroSelectSac = null!;

    private Action<SkinData> _pick = null!;

    /// <summary>The model of who is chosen already; 0 for nobody.</summary>
    public int Chosen { get; private set; }

    public void Init(List<SkinData> looks, int chosen, Action<SkinData> pick)
    {
        (Chosen, _pick) = (chosen, pick);
        Object.Active = true;
        heroSelectSac.InitializeWithData(looks, objects: [this]);
    }

    public void Pick(SkinData look) => _pick(look);

    public void Close() => Object.Active = false;
}
