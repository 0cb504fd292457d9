using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>
/// A row or column of <see cref="ChildCenterItem"/>s, which shrink with their distance from the middle.
/// </summary>
public sealed class ChildOnCenter : ScriptedCentringView
{
    private const float MaxScale = 1.2f;
    private const float MinScale = 0.2f;

    private Action<int>? pageAction;

    /// <inheritdoc cref="CentringView.CenterItem"/>
    public SceneObject? centerItem => CenterItem;

    /// <inheritdoc/>
    protected override float Damping => 0.2f;

    /// <summary>Shows a list from the end of the frame on, if the view is active.</summary>
    /// <param name="list">The items.</param>
    /// <param name="item">What the children are copies of.</param>
    /// <param name="action">Gets the number of every child that becomes the one in the middle.</param>
    /// <param name="move">Whether even a single item can be dragged.</param>
    /// <param name="page">The child to begin with.</param>
    public void Init(List<object> list, SceneObject item, Action<int>? action, bool move, int page)
    {
        (pageAction, currentPage, Enabled) = (action, page, true);
        foreach ((int index, SceneObject child) in Provide(list.Count, item).Index())
        {
            child.Transform.LocalScale = Vector3.Zero;
            child.Get<ChildCenterItem>()?.SetData(index, this, list[index]);
        }

        StopRoutines();
        if (IsRunning)
        {
            Run(SetUp(move));
        }
    }

    /// <summary>The active child that has a number, or none.</summary>
    public SceneObject? FindItemByPage(int index)
        => Array.Find(Children, child => child.Active && IndexOf(child) == index);

    /// <inheritdoc/>
    public override void ChangePage(int page, bool anim)
    {
        if (FindItemByPage(page) is { } chosen)
        {
            SetAround(child => child != chosen);
            currentPage = page;
            Centre(chosen, anim);
            Announce(chosen);
        }
    }

    /// <inheritdoc/>
    protected override int? IndexOf(SceneObject child) => child.Get<ChildCenterItem>()?.index;

    /// <inheritdoc/>
    protected override void Settle(in Drag drag)
    {
        // A tap between the items is no drag, and must not leave the middle one looking like the others.
        if (drag.Travel == 0 && drag.ContentTravel == 0)
        {
            return;
        }

        SetAround(child => child.Active);
        if (HeadForNearest(drag) is { } chosen)
        {
            Announce(chosen);
        }
    }

    /// <inheritdoc/>
    protected override void Scale() => ScaleBySine(4, ViewLength / (horizontal ? 1 : 2), MaxScale, MinScale);

    private IEnumerator SetUp(bool initMove)
    {
        yield return Wait.EndOfFrame;
        LineUp();
        Scale();
        ChangePage(currentPage, anim: true);
        yield return Wait.EndOfFrame;
        Enabled = initMove || totalPage > 1;
    }

    private void SetAround(Predicate<SceneObject> isMeant)
        => Array.ForEach(Array.FindAll(Children, isMeant), child => child.Get<ChildCenterItem>()?.SetAround());

    private void Announce(SceneObject chosen)
    {
        chosen.Get<ChildCenterItem>()?.SetCenter();
        pageAction?.Invoke(currentPage);
    }
}
