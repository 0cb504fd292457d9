using Sideline;

namespace Zanra;

/// <summary>Lets a button of the keyboard or the pad press the control on the screen that it sits on.</summary>
public sealed class KeyPress : Component
{
    /// <summary>The button as the controls' map names it.</summary>
    [Names(NameKind.Button)]
    public string button = "";

    private bool _isDown;

    /// <summary>While a panel has the keys, only its own controls answer.</summary>
    private bool IsInReach => Sideline.Engine.Current.Focus.Keeper is not { } panel || panel == Canvas.Of(Object);

    /// <summary>Presses the control itself, for another key that does the same.</summary>
    public void Press()
    {
        if (IsInReach && Get<Touchable>() is { } control)
        {
            Sideline.Engine.Current.Focus.Press(control);
        }
    }

    // The press that has shown the control is not meant for it.
    protected override void OnEnabled() => _isDown = Sideline.Input.Button(button);

    protected override void OnFrame()
    {
        bool wasDown = _isDown;
        _isDown = Sideline.Input.Button(button);
        if (_isDown && !wasDown)
        {
            Press();
        }
    }
}
