namespace Sideline;

/// <summary>A surface in a style of the sheet.</summary>
public sealed class Panel : Widget
{
    private string _style = "slab";

    /// <summary>An entry of the style sheet.</summary>
    [Names(NameKind.PanelStyle)]
    public string Style { get => _style; set => Change(ref _style, value); }
}
