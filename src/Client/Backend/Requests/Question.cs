using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>A view's question to the back end. Until its end, the control that was pressed for it rests.</summary>
public sealed class Question
{
    private readonly View _view;
    private readonly int _page;
    private readonly Touchable? _asker;

    internal Question(View view, Touchable? asker)
    {
        (_view, _page, _asker) = (view, view.Page, asker);
        asker?.Interactable = false;
    }

    /// <summary>Whether the view still shows what it showed when it asked.</summary>
    public bool IsWanted => _view != null && _view.Object.ActiveInScene && _view.Page == _page;

    /// <summary>Shows the reply, whose text it gets.</summary>
    internal Action<string>? Show { get; init; }

    /// <summary>Keeps what the game itself has to know of the reply.</summary>
    internal Action<JToken>? Keep { get; init; }

    /// <summary>Nothing more will come.</summary>
    public void End() => _asker.OrNull()?.Interactable = true;
}
