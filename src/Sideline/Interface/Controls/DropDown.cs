namespace Sideline;

/// <summary>Shows one of several answers, and all of them to choose from after a click.</summary>
public class DropDown : Component
{
    private readonly List<SceneObject> _rows = [];
    private int _value;

    /// <summary>Shows the chosen answer.</summary>
    public Label? Caption;

    /// <summary>The list that opens. Its children are laid out by its own place.</summary>
    public SceneObject? List;

    /// <summary>
    /// The row, with a label and something to touch, that is copied for each answer. It lies in the list.
    /// </summary>
    public SceneObject? Row;

    /// <summary>The answers to choose from.</summary>
    public List<string> Options = [];

    /// <summary>Tells the number of the new answer.</summary>
    public Signal<int> Changed { get; } = new();

    /// <summary>What feels the fingers.</summary>
    public Touchable Touch { get; private set; } = null!;

    /// <summary>Whether the list is open.</summary>
    public bool IsOpen => List != null && List.Active;

    /// <summary>The rows of the open list, one for each answer.</summary>
    protected IReadOnlyList<SceneObject> Rows => _rows;

    /// <summary>The number of the answer, from 0.</summary>
    public int Value
    {
        get => _value;
        set
        {
            int kept = IsRunning ? Math.Clamp(value, 0, Math.Max(Options.Count - 1, 0)) : value;
            if (kept != _value)
            {
                _value = kept;
                Show();
                if (IsRunning)
                {
                    Changed.Raise(kept);
                }
            }
        }
    }

    /// <summary>Takes other answers and shows the first.</summary>
    public virtual void SetOptions(IEnumerable<string> options)
    {
        Close();
        Options = [.. options];
        _value = 0;
        Show();
    }

    /// <summary>Opens the list; Escape and the gamepad's B then close it.</summary>
    public void Open()
    {
        if (IsOpen || List == null || Row == null)
        {
            return;
        }

        for (int i = 0; i < Options.Count; i++)
        {
            AddRow(i, Row);
        }

        List.Active = Touch.IsBack = true;
    }

    /// <summary>Closes the list.</summary>
    public void Close()
    {
        bool wasOpen = Touch is { IsBack: true };
        foreach (SceneObject row in _rows)
        {
            row.Destroy();
        }

        _rows.Clear();
        if (List != null)
        {
            List.Active = false;
        }

        if (wasOpen)
        {
            Touch.IsBack = false;
            OnClosed();
        }
    }

    /// <inheritdoc/>
    protected internal override void OnCreated()
    {
        Touch = Object.GetOrAdd<Touchable>();
        Touch.TakesFocus = true;
        Touch.Clicked.Add(Turn);
        if (Row != null)
        {
            Row.Active = false;
        }

        Close();
        Show();
    }

    /// <inheritdoc/>
    protected internal override void OnFrame()
    {
        if (!IsOpen)
        {
            return;
        }

        foreach (Touch touch in Engine.Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began && !IsMine(touch))
            {
                Close();
                return;
            }
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Close();

    /// <summary>The player has opened the list: with a finger, or else by keyboard or gamepad.</summary>
    protected virtual void OnOpened(bool byPointer)
    {
    }

    /// <summary>The list has closed, for whatever reason.</summary>
    protected virtual void OnClosed()
    {
    }

    private void Turn()
    {
        if (IsOpen)
        {
            Close();
        }
        else
        {
            Open();
            OnOpened(byPointer: Engine.Input.Touches.Count > 0);
        }
    }

    private void AddRow(int index, SceneObject pattern)
    {
        SceneObject row = pattern.Copy(List);
        row.Active = true;
        _rows.Add(row);
        if (row.GetInChildren<Button>(inactiveToo: true) is { } button)
        {
            button.Text = Options[index];
        }
        else if (row.GetInChildren<Label>(inactiveToo: true) is { } label)
        {
            label.Text = Options[index];
        }

        Touchable touch = row.GetInChildren<Touchable>(inactiveToo: true) ?? row.Add<Touchable>();
        touch.TakesFocus = true;
        touch.Clicked.Add(() =>
        {
            Close();
            Engine.Focus.Give(Touch, Engine.Focus.IsShown);
            Value = index;
        });
    }

    private bool IsMine(Touch touch)
    {
        Canvas? canvas = Canvas.Of(Object);
        for (SceneObject? thing = canvas?.ControlAt(canvas.ToCanvas(touch.Position))?.Object; thing is not null;
            thing = thing.Parent)
        {
            if (thing == Object || thing == List)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Brings the caption up to date.</summary>
    protected void Show()
    {
        if (Caption != null)
        {
            Caption.Text = _value >= 0 && _value < Options.Count ? Options[_value] : "";
        }
    }
}
