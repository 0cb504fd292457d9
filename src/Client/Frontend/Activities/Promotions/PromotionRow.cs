/*
 * Shows an offer and, when pressed, hands its ShowId, cast to a FunTag, to the callback that Show
 * received.
 */
using Sideline;

/// <summary>Something that is special today.</summary>
public sealed class PromotionRow : Component
{
    public Icon Sign = null!;
    public Label Words = null!;

    private Action? _go;

    public void Show(GamePromotionDto offer, Action<FunTag> go)
    {
        (Sign.Id, Words.Text) = (offer.Icon, offer.Title);
        _go = () => go((FunTag)offer.ShowId);
    }

    public void Go() => _go?.Invoke();
}
