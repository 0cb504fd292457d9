using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>
/// Shows every control of the interface: a finger of its own presses, drags and types through all of them.
/// </summary>
public sealed class ControlsTour : Component
{
    private const int Rows = 14;

    private Canvas _canvas = null!;

    /// <summary>Counts its clicks.</summary>
    public Button Add = null!;

    /// <summary>Stands alone.</summary>
    public Toggle Sound = null!;

    /// <summary>On at first.</summary>
    public Toggle Easy = null!;

    /// <summary>Turns the easy one off.</summary>
    public Toggle Hard = null!;

    /// <summary>Runs from 0 to 100.</summary>
    public Slider Volume = null!;

    /// <summary>Takes twelve letters.</summary>
    public InputField Name = null!;

    /// <summary>Offers three answers.</summary>
    public DropDown Team = null!;

    /// <summary>Holds more rows than it can show.</summary>
    public ScrollView List = null!;

    /// <summary>Shows where the finger is.</summary>
    public Place Finger = null!;

    /// <summary>The same picture whole, stretched, and filled in two ways.</summary>
    public List<PictureView> Pictures = [];

    /// <summary>How often the button was clicked.</summary>
    public int Clicks { get; private set; }

    /// <summary>How often one of the rows was clicked.</summary>
    public int RowClicks { get; private set; }

    /// <summary>Whether a key that writes a letter also moved the player.</summary>
    public bool RanWhileTyping { get; private set; }

    /// <summary>Whether everything has been shown.</summary>
    public bool IsDone { get; private set; }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        _canvas = Get<Canvas>()!;
        Add.Clicked.Add(Count);
        SceneObject row = List.Content!.Object.Children[0];
        for (int i = 1; i < Rows; i++)
        {
            row.Copy().Get<Button>()!.Text = $"Row {i + 1}";
        }

        foreach (SceneObject made in List.Content.Object.Children)
        {
            made.Get<Button>()!.Clicked.Add(() => RowClicks++);
        }

        Picture tile = Picture.Paint(64, 64, PaintTile);
        foreach (PictureView view in Pictures)
        {
            view.Picture = tile;
        }

        Run(Tour());
    }

    private static Rgba PaintTile(int x, int y)
    {
        float depth = MathF.Min(MathF.Min(x, 63 - x), MathF.Min(y, 63 - y));
        return depth < 6 ? new Rgba(255, 203, 58, 255) : new Rgba((byte)(x * 4), 60, (byte)(y * 4), 255);
    }

    private void Count()
    {
        Clicks++;
        Add.Object.Parent!.Find("Sum")!.Get<Label>()!.Text = $"<color=#8ff3d0>{Clicks}</color> times";
    }

    private IEnumerator Tour()
    {
        yield return Wait.Seconds(0.3);
        yield return Tap(Add.Touch);
        yield return Tap(Add.Touch);
        yield return Tap(Sound.Touch);
        yield return Tap(Hard.Touch);
        yield return Tap(Hard.Touch);
        yield return Drag(Volume.Touch.Box.Centre, new Vector2(Volume.Touch.Box.X + (Volume.Touch.Box.W * 0.75f), 400));
        yield return Tap(Name.Touch);
        Engine.Current.Input.Press(Key.D);
        yield return Type("[sun] Ember Lynx");
        RanWhileTyping = Input.Axis("Horizontal") != 0;
        Engine.Current.Input.Release(Key.D);
        yield return Strike(Key.Backspace);
        yield return Tap(Team.Touch);
        yield return Tap(Team.List!.Children[2].GetInChildren<Touchable>()!);
        yield return Drag(List.Touch.Box.Centre, List.Touch.Box.Centre - new Vector2(0, 140));
        yield return Wait.Seconds(1.5);
        Engine.Current.Focus.Give(Add.Touch, isShown: true);
        yield return Strike(Key.Enter);
        yield return Strike(Key.Down);
        IsDone = true;
    }

    private IEnumerator Tap(Touchable control)
    {
        _canvas.LayOut();
        Vector2 at = control.Box.Centre;
        MoveTo(at);
        Engine.Current.Input.TouchDown(0, at * _canvas.PixelsPerUnit);
        yield return Wait.Seconds(0.15);
        Engine.Current.Input.TouchUp(0);
        yield return Wait.Seconds(0.25);
    }

    private IEnumerator Drag(Vector2 from, Vector2 to)
    {
        const int Steps = 12;
        MoveTo(from);
        Engine.Current.Input.TouchDown(0, from * _canvas.PixelsPerUnit);
        for (int i = 1; i <= Steps; i++)
        {
            yield return null;
            Vector2 at = Vector2.Lerp(from, to, i / (float)Steps);
            MoveTo(at);
            Engine.Current.Input.TouchMove(0, at * _canvas.PixelsPerUnit);
        }

        yield return null;
        Engine.Current.Input.TouchUp(0);
        yield return Wait.Seconds(0.25);
    }

    private IEnumerator Type(string words)
    {
        foreach (char letter in words)
        {
            Engine.Current.Input.Type(letter.ToString());
            yield return Wait.Seconds(0.05);
        }
    }

    private IEnumerator Strike(Key key)
    {
        Engine.Current.Input.Press(key);
        yield return Wait.Seconds(0.1);
        Engine.Current.Input.Release(key);
        yield return Wait.Seconds(0.1);
    }

    private void MoveTo(Vector2 point)
    {
        Finger.X = new Extent(0, point.X - 13);
        Finger.Y = new Extent(0, point.Y - 13);
    }
}
