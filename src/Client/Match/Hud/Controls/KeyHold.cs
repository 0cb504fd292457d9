using Sideline;

namespace Zanra;

/// <summary>Calls one operation when a button of the keyboard or the pad goes down, and one when it comes up.</summary>
public sealed class KeyHold : Component
{
    /// <summary>The button as the controls' map names it.</summary>
    public string button = "";

    private bool _isDown;

    public Signal Pressed { get; } = new();

    public Signal Released { get; } = new();

    protected override void OnFrame() => Follow(Sideline.Input.Button(button));

    protected override void OnDisabled() => Follow(false);

    private void Follow(bool isDown)
    {
        if (isDown != _isDown)
        {
            _isDown = isDown;
            (isDown ? Pressed : Released).Raise();
        }
    }
}
