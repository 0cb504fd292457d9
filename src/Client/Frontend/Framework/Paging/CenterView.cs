using System.Collections;
using System.Numerics;
using Sideline;

/// <summary>A carousel of evenly spaced slots, which are numbered from 1 and hear who is in the middle.</summary>
public sealed class CenterView : ManagedView<SkinScrollViewManager>
{
    private readonly List<CenterViewScrollRectSlot> slots = [];

    /// <summary>Finds the manager.</summary>
    public CenterView Init()
    {
        _ = controller;
        return this;
    }

    /// <summary>Shows so many slots, of which the missing ones are copies of a slot that rests.</summary>
    public CenterView InitCenterView(CenterViewScrollRectSlot slot, int num)
    {
        (currentPage, totalPage) = (0, num);
        if (slots.RemoveAll(each => each == null) > 0)
        {
            Log.Warning($"A slot of {Object.Name} is Null,don't care about it!");
        }

        CreateSlot(slot);
        Scale();
        m_end = slots.Count > 0 ? -SpotOf(slots[0].Object) : m_end;
        return this;
    }

    /// <summary>A routine that puts the first slot into the middle, and lets clicks centre every slot.</summary>
    public IEnumerator ReInit()
    {
        currentPage = 0;
        content.Object.GetAllInChildren<CenterViewScrollRectSlot>(inactiveToo: true)
            .ForEach(slot => slot.clickToCenter = true);
        if (Children.MinBy(IndexOf) is { } first)
        {
            Position = m_end = -SpotOf(first);
        }

        yield return Wait.EndOfFrame;
        Scale();
    }

    /// <summary>
    /// Gives the child at the current page's place the scale of the middle, all others that beside it.
    /// </summary>
    public void InitScale()
    {
        foreach ((int place, SceneObject child) in Children.Index())
        {
            child.Transform.LocalScale = new Vector3(MathF.Sin(place == currentPage ? 1 : 0.75f));
        }
    }

    /// <inheritdoc/>
    protected override int? IndexOf(SceneObject child) => child.Get<CenterViewScrollRectSlot>()?.index;

    /// <inheritdoc/>
    protected override void Settle(in Drag drag)
    {
        if (HeadForNearest(drag) is not null)
        {
            foreach (SceneObject child in Array.FindAll(Children, child => child.Active))
            {
                CenterViewScrollRectSlot? slot = child.Get<CenterViewScrollRectSlot>();
                (child == CenterItem ? slot?.centerEvent : slot?.notCentEvent)?.Raise();
            }
        }
    }

    /// <inheritdoc/>
    protected override void Turned()
    {
        base.Turned();
        slots.FindAll(slot => slot.index != currentPage).ForEach(slot => slot.notCentEvent.Raise());
        CenterItem?.Get<CenterViewScrollRectSlot>()?.centerEvent.Raise();
    }

    /// <inheritdoc/>
    protected override void Scale() => ScaleBySine(
        horizontal ? totalPage : 4, ViewLength / (horizontal ? 0.9f : 2), controller.maxScale, controller.minScale);

    private void CreateSlot(CenterViewScrollRectSlot original)
    {
        for (int index = content.Object.Children.Length + 1; index <= totalPage; index++)
        {
            CenterViewScrollRectSlot made = Template.Of(original.Object)
                .Copy<CenterViewScrollRectSlot>(content.Object, copy => copy.index = index);
            Put(made.Object, slots.Count == 0 ? 0 : 2 * controller.interval * (index - 1));
            slots.Add(made);
        }

        foreach ((int place, CenterViewScrollRectSlot slot) in slots.Index())
        {
            slot.Object.Active = place < totalPage;
        }
    }
}
