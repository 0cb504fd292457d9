using Sideline;

/// <summary>One of the pictures that a club can choose for a layer of its badge.</summary>
public sealed class ClubBadgePart : Component
{
    /// <summary>A board and a mark fill only a part of their pictures: the less, the larger each is shown here.</summary>
    private static readonly float[] s_sizes = [46, 56, 84];

    public DrawingView Picture = null!;
    public SceneObject Picked = null!;

    private Action? _choose;

    public void Show(int layer, int number, bool isPicked, Action choose)
    {
        AssetBundleLoader.LoadSprite(ClubBadge.PathOf(layer, number), Picture);
        if (Picture.Get<Place>() is { } place)
        {
            place.Width = place.Height = new Extent(0, s_sizes[layer]);
        }

        (Picked.Active, _choose) = (isPicked, choose);
    }

    public void Choose() => _choose?.Invoke();
}
