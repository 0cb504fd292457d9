using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>A view's question to the back end. Until its end, the controls that have asked it rest.</summary>
public sealed class Question
{
    private readonly View _view;
    private readonly int _page;
    private readonly List<Touchable> _resting = [];

    /// <param name="view">Who asks.</param>
    /// <param name="asker">The control that was pressed, or what holds it beside others of which only one can be pressed.</param>
    internal Question(View view, Component? asker)
    {
        (_view, _page) = (view, view.Page);
        if (asker is not null)
        {
            _resting = asker.Get<Touchable>() is { } control ? [control] : asker.Object.GetAllInChildren<Touchable>();
            _resting.RemoveAll(each => !each.Interactable);
            _resting.ForEach(each => each.Interactable = false);
        }
    }

    /// <summary>Whether the view still shows what it showed when it asked.</summary>
    public bool IsWanted => _view != null && _view.Object.ActiveInScene && _view.Page == _page;

    /// <summary>Shows the reply, whose text it gets.</summary>
    internal Action<string>? Show { get; init; }

    /// <summary>Keeps what the game itself has to know of the reply.</summary>
    internal Action<JToken>? Keep { get; init; }

    /// <summary>The answer got lost. Who has pressed something would wait for it.</summary>
    public void Lose()
    {
        if (_resting.Count > 0 && IsWanted)
        {
            KoGameMainUIStart.Toast("NO_ANSWER");
        }

        End();
    }

    /// <summary>Nothing more will come.</summary>
    public void End() => _resting.ForEach(control => control.OrNull()?.Return());
}
