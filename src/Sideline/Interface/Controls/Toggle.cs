namespace Sideline;

/// <summary>Something that is on or off and changes with every click.</summary>
public sealed class Toggle : Component
{
    private bool _isOn;

    /// <summary>What is seen only while the toggle is on.</summary>
    public SceneObject? Mark;

    /// <summary>What is seen only while the toggle is off.</summary>
    public SceneObject? OffMark;

    /// <summary>The group of toggles of which only one is on.</summary>
    public ToggleGroup? Group
    {
        get;
        set
        {
            field.OrNull()?.Members.Remove(this);
            field = value;
            value.OrNull()?.Members.Add(this);
        }
    }

    /// <summary>Tells the new state after every change.</summary>
    public Signal<bool> Changed { get; } = new();

    /// <summary>Whether the toggle is on.</summary>
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn != value && (value || Group == null || Group.MayTurnOff(this)))
            {
                _isOn = value;
                Show();
                Group.OrNull()?.TurnOffOthers(this);
                if (IsRunning)
                {
                    Changed.Raise(value);
                }
            }
        }
    }

    /// <summary>What feels the fingers.</summary>
    public Touchable Touch { get; private set; } = null!;

    /// <summary>Changes it as a click does: for the words beside it.</summary>
    public void Flip() => IsOn = !IsOn;

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touch = Object.GetOrAdd<Touchable>();
        Touch.TakesFocus = true;
        Touch.Clicked.Add(Flip);
        Show();
    }

    /// <summary>It has joined its group before it is seen, and may never be.</summary>
    internal override void Bury()
    {
        base.Bury();
        Group.OrNull()?.Members.Remove(this);
    }

    private void Show()
    {
        if (Mark != null)
        {
            Mark.Active = _isOn;
        }

        if (OffMark != null)
        {
            OffMark.Active = !_isOn;
        }
    }
}
