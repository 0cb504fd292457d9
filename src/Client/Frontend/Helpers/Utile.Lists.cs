using System.Numerics;
using Sideline;

/// <content>
/// Short lists, whose parent has one copy of a cell for each item and nothing else. The cell that is copied lies
/// elsewhere; a grid is a place whose children flow as one.
/// </content>
public static partial class Utile
{
    private const float SlideInFrom = 1500;

    public delegate void SetDataDelegate<in T, in U>(T data, U cell);

    /// <summary>
    /// Gives a parent a filled cell for each item, and rests the others. Without items nobody is told.
    /// </summary>
    public static void AddChild<T, U>(
        Transform parent,
        U template,
        IReadOnlyList<T>? list,
        Action<T, U>? fill,
        bool isHor = false,
        Action? done = null,
        List<U>? cellList = null,
        bool needChangeDelta = false,
        bool bornActive = true)
        where U : Component
    {
        if (list is { Count: > 0 })
        {
            FillCells(parent.Object, template, list, fill, cellList, bornActive);
            done?.Invoke();
        }
        else
        {
            RestFrom(parent.Object, 0);
        }
    }

    /// <summary>The same in what a scroll view moves.</summary>
    public static void ScrollAddChild<T, U>(
        ScrollView scroll,
        Transform? content,
        U template,
        IReadOnlyList<T>? list,
        Action<T, U>? fill,
        bool isHor = false,
        bool hasAni = false,
        Action? done = null,
        List<U>? cellList = null,
        bool needChangeDelta = false,
        bool bornActive = true)
        where U : Component
    {
        Place moved = scroll.Content ?? throw new ArgumentException("The scroll view has no content.", nameof(scroll));
        AddChild(moved.Transform, template, list, fill, isHor, done, cellList, needChangeDelta, bornActive);
    }

    /// <summary>The same in a grid, which may slide in and take the size of its cells.</summary>
    public static void AddGridChild<T, U>(
        Place grid,
        U template,
        IReadOnlyList<T>? list,
        Action<T, U>? fill,
        bool isHor = false,
        Action? done = null,
        List<U>? cellList = null,
        bool needChangeDelta = false,
        bool isNeedAnimation = false)
        where U : Component
    {
        if (isNeedAnimation && list is { Count: > 0 })
        {
            CommonFunc.AddTweenAnimation(grid.Transform, SlideInFrom, 0);
        }

        AddChild(grid.Transform, template, list, fill, isHor, cellList: cellList, done: () =>
        {
            if (needChangeDelta)
            {
                SizeGrid(grid, template.Object, ((list?.Count ?? 0) + grid.Columns - 1) / grid.Columns, isHor, 0);
            }

            done?.Invoke();
        });
    }

    /// <summary>Gives a parent a filled cell for each item, and tells also when there are none.</summary>
    public static void CreateAndUpdateGrid<T, U>(
        Transform parent,
        U template,
        IReadOnlyList<T> list,
        Action<T, U>? fill,
        Action? done = null,
        List<U>? cellList = null,
        bool needChangeDelta = false)
        where U : Component
    {
        FillCells(parent.Object, template, list, fill, cellList, isActive: true);
        done?.Invoke();
    }

    /// <summary>Adds one cell to a grid and fills it.</summary>
    public static void AddSlotToGrid<T, U>(Place grid, U template, T data, SetDataDelegate<T, U>? setData)
        where U : Component
    {
        if (AddSlotToGuir(grid, template) is { } cell)
        {
            setData?.Invoke(data, cell);
        }
    }

    public static U? AddSlotToGuir<U>(Place layout, U template)
        where U : Component
        => CopyCell(template.Object, layout.Object).Get<U>();

    /// <summary>Adds one cell to an object.</summary>
    public static U? AddSlotToGuir<U>(SceneObject parent, U template)
        where U : Component
    {
        Log.Info("Copy success!!!");
        return CopyCell(template.Object, parent).Get<U>();
    }

    /// <summary>Makes all cells of a grid anew, and leaves room for one more line.</summary>
    public static void CreateViewList<T, U>(
        Place grid, U template, IReadOnlyList<T> items, SetDataDelegate<T, U>? setData, bool isHorizontal)
        where U : Component
    {
        DestroySlotAllChild(grid.Object);
        foreach (T item in items)
        {
            AddSlotToGrid(grid, template, item, setData);
        }

        grid.Transform.LocalPosition = Vector3.Zero;
        SizeGrid(grid, template.Object, (items.Count / grid.Columns) + 1, isHorizontal, grid.Pad);
    }

    /// <summary>Makes cells ahead of time until a parent has so many, and rests those beyond.</summary>
    public static void PreLoadSlot(Transform parent, SceneObject template, int count)
    {
        RestFrom(parent.Object, count);
        for (int i = parent.Object.Children.Length; i < count; i++)
        {
            CopyCell(template, parent.Object).Name = $"{template.Name}{i}";
        }
    }

    private static void FillCells<T, U>(
        SceneObject parent, U template, IReadOnlyList<T> list, Action<T, U>? fill, List<U>? cellList, bool isActive)
        where U : Component
    {
        PreLoadSlot(parent.Transform, template.Object, list.Count);
        List<U> cells = parent.GetAllInChildren<U>(inactiveToo: true);
        cellList?.Clear();
        for (int i = 0; i < list.Count; i++)
        {
            parent.Children[i].Active = isActive;
            fill?.Invoke(list[i], cells[i]);
            cellList?.Add(cells[i]);
        }
    }

    private static void RestFrom(SceneObject parent, int first)
    {
        for (int i = first; i < parent.Children.Length; i++)
        {
            parent.Children[i].Active = false;
        }
    }

    private static SceneObject CopyCell(SceneObject template, SceneObject parent)
    {
        SceneObject cell = template.Copy(parent);
        cell.Transform.Reset();
        cell.Active = true;
        return cell;
    }

    /// <summary>Makes a grid as long as so many lines of cells and the gaps between them.</summary>
    private static void SizeGrid(Place grid, SceneObject cell, int lines, bool isHorizontal, float border)
    {
        Place? size = cell.Get<Place>();
        float step = (isHorizontal ? size?.Width : size?.Height)?.Units ?? 0;
        Extent length = new(0, (lines * step) + ((lines - 1) * grid.Gap) + border);
        (grid.Width, grid.Height) = (isHorizontal ? length : grid.Width, isHorizontal ? grid.Height : length);
    }
}
