/*
 * Passes a press on to whoever has subscribed to OnClick, handing over the button itself, and
 * listens to the underlying Button only while this component is enabled.
 */
using Sideline;

/// <summary>A button of the launch's box.</summary>
public sealed class CLaunchButton : Component
{
    public Label m_Text = null!;
    public Button m_Button = null!;
    public Action<CLaunchButton>? OnClick;

    public void Init(string font) => m_Text.Font = font;

    public void On_Click() => OnClick?.Invoke(this);

    /// <inheritdoc/>
    protected override void OnEnabled() => m_Button.Clicked.Add(On_Click);

    /// <inheritdoc/>
    protected override void OnDisabled() => m_Button.Clicked.Remove(On_Click);
}
