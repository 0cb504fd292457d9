using System.Numerics;
using Sideline;

/// <summary>
/// Has the grid in the scroll view on its object come to rest on whole pages, and shows the page in a column of
/// toggles.
/// </summary>
public sealed class ScrollViewPage : Component
{
    public PageMgr pageMgr = null!;

    /// <summary>The share of the rest of the way that it would glide in a second.</summary>
    public float smoothSpeed = 4;

    /// <summary>The scroll view's content: a grid whose cells are as high as its first child.</summary>
    public Place grid = null!;

    /// <summary>How far the view has scrolled on each page.</summary>
    private float[] posList = [];
    private ScrollView? _view;
    private bool isDraging;
    private float targetPositon;

    /// <summary>The page that the last drag ended on.</summary>
    public int index { get; private set; }

    /// <summary>The line that each page begins with. The last page ends with the last line.</summary>
    public float[] pageArray { get; private set; } = [];

    /// <summary>How many pages there are.</summary>
    public int page => pageArray.Length;

    private ScrollView View
        => _view ??= Get<ScrollView>() ?? throw new InvalidOperationException($"\"{Object.Path}\" doesn't scroll.");

    /// <summary>Divides the grid into pages, and shows the first.</summary>
    /// <param name="len">The items.</param>
    /// <param name="pageContentNum">The items of a page.</param>
    /// <param name="rowNum">The lines of a page.</param>
    /// <param name="isHorizontal">Has no effect: the grid always scrolls down.</param>
    public void ShowScrollRollInfo(int len, int pageContentNum, int rowNum, bool isHorizontal = false)
    {
        (index, targetPositon, View.Offset) = (0, 0, Vector2.Zero);
        UpdatePages(len, pageContentNum, rowNum);
        Canvas.Of(Object)?.LayOut();
        float cell = grid.Object.Children is [{ } first, ..] ? first.Get<Place>()?.Box.H ?? 0 : 0;
        posList = Array.ConvertAll(pageArray, line => line * (cell + grid.Gap));
    }

    /// <summary>Works out the lines that the pages begin with, and shows a toggle for each.</summary>
    public void UpdatePages(int len, int pageContentNum, int rowNum)
    {
        int perLine = Math.Max(pageContentNum / Math.Max(rowNum, 1), 1);
        int last = Math.Max(((len + perLine - 1) / perLine) - rowNum, 0);
        int pages = (len + pageContentNum - 1) / Math.Max(pageContentNum, 1);
        pageArray = [.. Enumerable.Range(0, pages).Select(each => (float)Math.Min(each * rowNum, last))];
        pageMgr.UpdateToggle(pages);
        UpdateToggle();
    }

    /// <summary>Glides to a page, and leaves <see cref="index"/> and the toggles as they are.</summary>
    public void ShowPageByIndex(int index)
    {
        isDraging = false;
        targetPositon = index >= 0 && index < posList.Length ? posList[index] : targetPositon;
    }

    /// <summary>Switches on the toggle of the page <see cref="index"/>.</summary>
    public void UpdateToggle() => pageMgr.toggleList.ElementAtOrDefault(index)?.IsOn = true;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        View.Touch.Pressed.Add(_ => isDraging = true);
        View.Touch.Released.Add(_ => OnEndDrag());
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        float wheel = Engine.Current.Input.Wheel;
        if (wheel != 0 && View.IsBelowPointer)
        {
            TurnTo(index - Math.Sign(wheel));
        }

        if (!isDraging && page >= 2)
        {
            float next = float.Lerp(View.Offset.Y, targetPositon, MathF.Min(Time.Delta * smoothSpeed, 1));
            View.Velocity = Vector2.Zero;
            View.Offset = new Vector2(0, MathF.Abs(next - targetPositon) < 0.1f ? targetPositon : next);
        }
    }

    private void OnEndDrag()
    {
        isDraging = false;
        if (posList.Length > 0)
        {
            TurnTo(posList.Index().MinBy(each => MathF.Abs(each.Item - View.Offset.Y)).Index);
        }
    }

    private void TurnTo(int page)
    {
        if (page >= 0 && page < posList.Length)
        {
            (index, targetPositon) = (page, posList[page]);
            UpdateToggle();
        }
    }
}
