namespace Sideline;

/// <summary>A face with an icon, a caption or both, that does something when it is clicked.</summary>
public sealed class Button : Widget
{
    private string _style = "button";
    private string _textStyle = "button";
    private string _text = "";
    private string _icon = "";

    /// <summary>The face, as an entry of the style sheet.</summary>
    [Names(NameKind.PanelStyle)]
    public string Style { get => _style; set => Change(ref _style, value); }

    /// <summary>The caption's style.</summary>
    [Names(NameKind.TextStyle)]
    public string TextStyle { get => _textStyle; set => Change(ref _textStyle, value); }

    /// <summary>The caption.</summary>
    public string Text { get => _text; set => Change(ref _text, value ?? ""); }

    /// <summary>The key of the caption in the game's own tables.</summary>
    [Names(NameKind.TextKey)]
    public string Key { get; set; } = "";

    /// <summary>The name of the icon before the caption, or nothing.</summary>
    [Names(NameKind.Icon)]
    public string Icon { get => _icon; set => Change(ref _icon, value); }

    /// <summary>Raised when the button is clicked.</summary>
    public Signal Clicked { get; } = new();

    /// <summary>Whether the button can be clicked.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>What feels the fingers.</summary>
    public Touchable Touch { get; private set; } = null!;

    /// <summary>Clicks the button, unless it is switched off.</summary>
    public void Click()
    {
        if (Interactable && IsRunning)
        {
            Clicked.Raise();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled()
    {
        if (Key.Length > 0)
        {
            Text = Engine.Words(Key);
        }

        base.OnEnabled();
    }

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touch = Object.GetOrAdd<Touchable>();
        Touch.TakesFocus = true;
        Touch.Clicked.Add(Click);
    }
}
