using System.Numerics;
using Sideline;

/// <summary>
/// The lobby's one tip, which explains what the player holds his finger on. Distances are units of the world.
/// </summary>
public sealed class UiToolTip : Component
{
    private const string TemplatePath = "assets/zanralobby/res2/prefabs/UiToolTip.prefab";
    private const float BarHeight = 0.5f;
    private const float Drop = 0.4f;
    private const float Margin = 0.2f;

    // These three are canvas units.
    private const float FingerRoom = 10;
    private const float PivotRoom = 50;
    private static readonly Vector2 s_border = new(10, 20);

    private static UiToolTip? _Instance;

    public Label toolTipLabel = null!;
    public Label toolTipTitleLabel = null!;

    /// <summary>The words once more, where a look needs them twice.</summary>
    public Label? toolTipOutLabel;

    /// <summary>The parts that must stay on the screen when it is shown at a finger.</summary>
    public List<SceneObject> targets = [];

    /// <summary>How far beside a thing in the upper third it stands.</summary>
    public float x_offset = 2.2f;

    /// <summary>How far above a point further down it stands.</summary>
    public float y_offset = 0.9f;

    /// <summary>How far beside a point in the top bar it stands.</summary>
    public float x_topmain_offset = 2.2f;

    /// <summary>Two thirds of how far below a point in the top bar it stands.</summary>
    public float y_topmain_offset = 0.6f;

    /// <summary>The tip; hidden when it is new.</summary>
    public static UiToolTip Instance
    {
        get
        {
            if (_Instance == null)
            {
                _Instance = AssetBundleLoader.Copy<UiToolTip>(TemplatePath, Scene.Find("ZanraGame_Main/POP"));
                _Instance.OnClose();
            }

            return _Instance;
        }
    }

    public float LEFT => Rect.WorldCorners[0].X;

    public float RIGHT => Rect.WorldCorners[2].X;

    public float TOP => Rect.WorldCorners[1].Y;

    public float BOTTOM => Rect.WorldCorners[0].Y;

    private PlaceRect Rect => PlaceRect.Of(Object);

    /// <summary>The part of a rectangle around the middle of the world that a point lies in.</summary>
    public TIPAREA SetTipArea(Vector2 worldPos, Vector2[] fourCorner)
    {
        float top = fourCorner[1].Y;
        if (MathF.Abs(top - worldPos.Y) <= BarHeight)
        {
            return worldPos.X > 0 ? TIPAREA.TOP_MAIN_Right : TIPAREA.TOP_MAIN_Left;
        }

        return worldPos.Y <= MathF.Abs(top * 0.3333f) || worldPos.X == 0 ? TIPAREA.BOTTUON
            : worldPos.X > 0 ? TIPAREA.TOP_RIGHT
            : TIPAREA.TOP_LEFT;
    }

    /// <summary>Explains a thing at a point of the world, within the corners of the screen.</summary>
    public void ShowToolTip(string title, string content, SceneObject _root, Vector2 world, Vector2[] corner)
    {
        Show(title, content, CanvasOf(_root));
        TIPAREA area = SetTipArea(world, corner);
        Rect.Position = Beside(area, world, PlaceRect.Of(_root).WorldCorners);
        if (area == TIPAREA.BOTTUON && LEFT < corner[0].X)
        {
            Rect.Position += new Vector2(corner[0].X - LEFT + Margin, 0);
        }
        else if (area == TIPAREA.BOTTUON && RIGHT > corner[2].X)
        {
            Rect.Position -= new Vector2(RIGHT - corner[2].X + Margin, 0);
        }
    }

    /// <summary>Explains a thing on which a finger lies at a point of its canvas, beside it.</summary>
    public void ShowBeside(string title, string content, SceneObject thing, Vector2 point)
    {
        PlaceRect screen = PlaceRect.Of(CanvasOf(thing));
        ShowToolTip(title, content, thing, screen.ToWorld(point), screen.WorldCorners);
    }

    /// <summary>Explains a thing as a child of it.</summary>
    public void ShowToolTip(string title, string content, PlaceRect parent)
    {
        Show(title, content, parent.Object);
        Vector2[] corners = parent.WorldCorners;
        Rect.Position = Beside(SetTipArea(parent.Position, corners), parent.Position, corners);
    }

    /// <summary>Explains a thing at a point of its canvas: on the screen, and not below the finger.</summary>
    public void ShowToolTip2(string title, string content, SceneObject touchTarget, Vector2 eventData)
    {
        PlaceRect screen = PlaceRect.Of(CanvasOf(touchTarget));
        Show(title, content, screen.Object);
        Vector2 finger = screen.ToLocal(eventData);
        Vector2 min = screen.LocalCorners[0] + s_border;
        Vector2 max = screen.LocalCorners[2] - s_border;
        for (int axis = 0; axis < 2; axis++)
        {
            if (finger[axis] >= 0)
            {
                max[axis] = MathF.Min(max[axis], finger[axis] - FingerRoom);
            }
            else
            {
                min[axis] = MathF.Max(min[axis], finger[axis] + FingerRoom);
            }
        }

        Vector2 at = finger;
        foreach (SceneObject target in targets)
        {
            Vector2[] corners = PlaceRect.Of(target).LocalCorners;
            at = Vector2.Min(Vector2.Max(at, min - corners[0]), max - corners[2]);
        }

        Rect.LocalPosition = at;
    }

    /// <summary>Shows words above or below a point of an object.</summary>
    public void ShowToolTip(string content, Vector2 local, SceneObject root, UiPovit uiPovit, Anchor tAnchor)
    {
        Show("", content, CanvasOf(root));
        bool hangs = uiPovit == UiPovit.TopToBottom;
        Rect.Pivot = new Vector2(0.5f, hangs ? 1 : 0);
        toolTipLabel.Align = tAnchor;
        Vector2 away = local + new Vector2(0, hangs ? -PivotRoom : PivotRoom);
        Rect.Position = PlaceRect.Of(root).Position + (away / PlaceRect.WorldUnit);
    }

    /// <summary>Hides the tip.</summary>
    public void OnClose() => Object.Active = false;

    private static SceneObject CanvasOf(SceneObject thing) => Canvas.Of(thing)?.Object ?? thing;

    private Vector2 Beside(TIPAREA area, Vector2 point, Vector2[] thing) => area switch
    {
        TIPAREA.TOP_MAIN_Right => point + new Vector2(-x_topmain_offset, -1.5f * y_topmain_offset),
        TIPAREA.TOP_MAIN_Left => point + new Vector2(x_topmain_offset, -1.5f * y_topmain_offset),
        TIPAREA.TOP_RIGHT => new Vector2(thing[2].X - x_offset, point.Y - Drop),
        TIPAREA.TOP_LEFT => new Vector2(thing[0].X + x_offset, point.Y - Drop),
        _ => point + new Vector2(0, y_offset),
    };

    private void Show(string title, string content, SceneObject parent)
    {
        Object.MoveUnder(parent);
        Object.SiblingIndex = int.MaxValue;
        Rect.Pivot = new Vector2(0.5f);
        toolTipTitleLabel.Text = title;
        toolTipTitleLabel.Object.Active = title.Length > 0;
        toolTipLabel.Text = content;
        toolTipOutLabel?.Text = content;
        Object.Active = true;
    }
}
