using Sideline;

namespace Zanra;

/// <summary>Lets a button of the keyboard or the pad press the control on the screen that it sits on.</summary>
public sealed class KeyPress : Component
{
    /// <summary>The button as the controls' map names it.</summary>
    public string button = "";

    private bool _isDown;

    protected override void OnFrame()
    {
        bool wasDown = _isDown;
        _isDown = Sideline.Input.Button(button);
        if (_isDown && !wasDown)
        {
            Get<Touchable>()?.Click();
        }
    }
}
