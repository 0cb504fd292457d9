using System.Numerics;
using Sideline;
using Zanra;
using ButtonType = CompositionTarget.ButtonType;

/// <summary>
/// The editor in which the player moves and sizes the on-screen controls. Its lengths are canvas units, y upward.
/// </summary>
[Patchable]
public sealed partial class CompositionSystem : Component
{
    /// <summary>The name of the frame around a control.</summary>
    public const string BoundsName = "Bounds";

    public State state;

    /// <summary>The key of the description that was shown last.</summary>
    public string buttonType = "";

    /// <summary>The controls, in the order of <see cref="ButtonType"/>.</summary>
    public List<Place> buttons = [];

    public Label? buttonDescriptionText;

    /// <summary>The area in which the controls must stay.</summary>
    public Place boundsMask = null!;

    /// <summary>No control may lie above the rising diagonal of this place.</summary>
    public Place? excludeBoundsMask;

    public DrawingView boundsPrefab = null!;
    public ButtonBoundsColorPellet boundsPellet = null!;

    /// <summary>How far two controls may reach into each other.</summary>
    public float overlapCheckDistance = 10;

    /// <summary>What each control does, by <see cref="ButtonType"/>. The texts are their own keys.</summary>
    private static readonly string[] s_descriptions =
        ["传球、要球、抢断", "投篮、盖帽、篮板", "背身单打、防守", "突破、掩护、自动干扰", "爆发技", "快捷聊天", "摇杆", "ControlChange"];

    private ConfigData defaultData = new([], [], []);
    private DrawingView?[] _frames = [];
    private bool onDrag;
    private Vector2 _finger;

    /// <summary>From the finger to the anchored position of the control that it holds.</summary>
    private Vector2 touchDelta;

    /// <summary>Which of the controls is selected; -1 for none.</summary>
    public int targetIndex { get; private set; } = -1;

    /// <summary>Whether the layout has changed since it was saved.</summary>
    public bool dirty { get; private set; }

    private Place? Selected => GetTarget(targetIndex);

    public int GetTargetIndex(Place rect) => buttons.IndexOf(rect);

    public Place? GetTarget(int index) => index >= 0 && index < buttons.Count ? buttons[index] : null;

    /// <summary>Selects a control, or none, and brings it to the front.</summary>
    public void SetTargetIndex(int index)
    {
        if (index != targetIndex)
        {
            Selected?.Get<CompositionTarget>()?.selected = false;
            GetTarget(index)?.Get<CompositionTarget>()?.selected = true;
        }

        targetIndex = index;
        if (Selected is not { } control)
        {
            SetScaleUIGroupEnable(false);
            buttonDescriptionText?.Text = "";
            return;
        }

        if (scaleUIGroup is not null)
        {
            UpdateScaleView(buttonScales[index]);
        }

        buttonType = s_descriptions.ElementAtOrDefault((int)TypeOf(control)) ?? buttonType;
        buttonDescriptionText?.Text = Localization.Localize(buttonType);
        BringToFront(control.Object);
        BringToFront(control.Object.Parent);
    }

    public void OnPointerDown(Place target, Vector2 point)
    {
        OnDragBegan(target, point);
        UpdateButtonBoundsView();
    }

    public void OnPointerUp(Place target, Vector2 point) => OnDragEnded(target, point);

    public void OnDragBegan(Place target, Vector2 point)
    {
        if (!onDrag)
        {
            onDrag = true;
            SetTargetIndex(GetTargetIndex(target));
            touchDelta = target.AnchoredPosition() - ControlPlaces.Upward(point);
            _finger = point;
        }
    }

    public void OnDragMoved(Place target, Vector2 point)
    {
        // A finger that rests is reported in every frame too, and selecting a control is no change.
        if (target == Selected && IsMovable(target) && point != _finger)
        {
            _finger = point;
            target.MoveTo(ControlPlaces.Upward(point) + touchDelta);
            ClampTargetPosition();
            SetScaleUIGroupEnable(false);
        }
    }

    public void OnDragEnded(Place? target, Vector2 point)
    {
        if (onDrag && target == Selected)
        {
            onDrag = false;
            SetScaleUIGroupEnable(true);
        }
    }

    /// <summary>Brings the selected control into the allowed area, and then out of the excluded corner.</summary>
    public void ClampTargetPosition()
    {
        if (Selected is not { } control || !IsMovable(control))
        {
            return;
        }

        (Vector2 min, Vector2 max) = control.Corners();
        (Vector2 least, Vector2 most) = boundsMask.Corners();
        Vector2 shift = Vector2.Max(least - min, Vector2.Zero) + Vector2.Min(most - max, Vector2.Zero);
        shift += WayOutOfCorner(((min + max) / 2) + shift, (max.X - min.X) / 2);
        control.MoveTo(control.AnchoredPosition() + shift);
        dirty = true;
        UpdateButtonBoundsView();
    }

    /// <summary>Colours the frames: the selected control's, and those of controls that overlap.</summary>
    public void UpdateButtonBoundsView()
    {
        for (int i = 0; i < _frames.Length; i++)
        {
            _frames[i]?.Tint = OverlapsAnother(buttons[i]) ? boundsPellet.intersectColor
                : i == targetIndex ? boundsPellet.selectColor
                : boundsPellet.normalColor;
        }
    }

    public bool CheckButtonOverlapped() => buttons.Exists(OverlapsAnother);

    public void OnResetButtonPress()
    {
        EndDrag();
        ApplyConfig(defaultData);
        dirty = true;
        UpdateButtonBoundsView();
    }

    protected override void OnStart()
    {
        if (boundsMask is { Width: { } width, Height: { } height } && height.Units > width.Units)
        {
            boundsMask.Height = height with { Units = width.Units };
        }

        NameCommands();
        buttons.Find(control => TypeOf(control) == ButtonType.controlChange)?.Object.Active = GameModeHelper.isTeamControlOpen;
        buttons.ForEach(control => control.Get<CompositionTarget>()?.system = this);

        // They are dragged here, and keys can press none.
        buttons.ForEach(static control => control.Get<Touchable>()?.TakesFocus = false);
        _frames = [.. buttons.Select(control => IsMovable(control) ? MakeFrame(control) : null)];
        buttonScales = [.. buttons.Select(_ => 1f)];
        defaultData = Arrangement();
        LoadConfig();
        UpdateButtonBoundsView();
    }

    private static ButtonType TypeOf(Place control) => control.Get<CompositionTarget>()?.buttonType ?? ButtonType.Count;

    private static bool IsMovable(Place control) => TypeOf(control) != ButtonType.joyStick;

    private static void BringToFront(SceneObject? thing)
    {
        if (thing?.Parent is { } parent)
        {
            thing.SiblingIndex = parent.Children.Length - 1;
        }
    }

    private DrawingView MakeFrame(Place control)
    {
        DrawingView frame = boundsPrefab.CopyUnder(control.Object);
        (frame.Object.Name, frame.Object.Active) = (BoundsName, true);
        frame.Object.SiblingIndex = 0;
        return frame;
    }

    private void EndDrag() => OnDragEnded(Selected, _finger);

    /// <summary>The shortest way that puts a point so far below the excluded corner's diagonal.</summary>
    private Vector2 WayOutOfCorner(Vector2 point, float margin)
    {
        if (excludeBoundsMask?.Corners() is not (Vector2 from, Vector2 to) || to.X <= from.X)
        {
            return Vector2.Zero;
        }

        Vector2 away = Vector2.Normalize(new Vector2(to.Y - from.Y, from.X - to.X));
        return away * MathF.Max(margin - Vector2.Dot(point - from, away), 0);
    }

    private bool OverlapsAnother(Place control)
    {
        (Vector2 min, Vector2 max) = control.Corners();
        Vector2 tolerance = new(overlapCheckDistance);
        foreach (Place other in buttons)
        {
            (Vector2 otherMin, Vector2 otherMax) = other.Corners();
            if (other != control && other.Object.Active && control.Object.Active
                && Vector2.LessThanAll(min + tolerance, otherMax) && Vector2.LessThanAll(otherMin + tolerance, max))
            {
                return true;
            }
        }

        return false;
    }
}
