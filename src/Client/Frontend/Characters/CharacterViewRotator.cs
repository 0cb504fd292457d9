using Sideline;

/// <summary>Has a drag on its object turn the character of a view.</summary>
public sealed class CharacterViewRotator : Component
{
    public CharacterView view = null!;

    private float _fingerX;

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        Touchable touch = Object.GetOrAdd<Touchable>();
        touch.TakesDrags = true;
        touch.Pressed.Add(point => _fingerX = point.X);
        touch.Dragged.Add(point =>
        {
            view.OnDragCharacter(point.X - _fingerX);
            _fingerX = point.X;
        });
    }
}
