using System.Numerics;
using Sideline;

/// <summary>A row of slots that swipes on its object move sideways.</summary>
/// <typeparam name="T">The kind of slot.</typeparam>
public abstract class SwipeSlot<T> : Component, ISwipeSlot
    where T : Component
{
    /// <summary>Added to the object if the template names none.</summary>
    [SetByCode]
    public SwipeControl swipeCtrl = null!;

    public List<T> Slot = [];

    /// <summary>The slot to begin with.</summary>
    public int curTrainSlotIndex;

    /// <summary>The local x of the current slot.</summary>
    public float minXPos;

    /// <summary>The local x of the slot after it.</summary>
    public float maxXPos = 600;

    /// <summary>
    /// Where swipes may begin, in pixels: x, y, and what the area lacks of the screen's width and height.
    /// </summary>
    public Vector4 mouseRect = new(90, 80, 160, 140);

    /// <summary>Multiplies the distance between the slots.</summary>
    public float swipeSmoothFactor = 1;

    public bool isShow = true;

    public delegate void UpdateSwipeHandle();

    /// <summary>The distance between two slots.</summary>
    protected float xDist { get; private set; }

    protected float xDistFactor => 1 / xDist;

    /// <inheritdoc/>
    public virtual void InitBefor() => swipeCtrl = swipeCtrl.OrNull() ?? Object.Add<SwipeControl>();

    /// <inheritdoc/>
    public virtual void InitSwipeControl()
    {
        xDist = maxXPos - minXPos;
        (swipeCtrl.skipAutoSetup, swipeCtrl.clickEdgeToSwitch, swipeCtrl.maxSpeed) = (true, false, 10);
        swipeCtrl.SetMouseRect(
            new Box(mouseRect.X, mouseRect.Y, Screen.Width - mouseRect.Z, Screen.Height - mouseRect.W));
        swipeCtrl.maxValue = Slot.Count - 1;
        swipeCtrl.startValue = curTrainSlotIndex;
        swipeCtrl.partWidth = Slot.Count > 1 ? (int)Screen.Width / swipeCtrl.maxValue : 0;
        isShow &= Slot.Count != 1;
        swipeCtrl.Setup();
    }

    /// <inheritdoc/>
    public virtual void InitAfter() { }

    public virtual void UpdateBeforHandle() { }

    /// <summary>Lays the slots out. Until there are any, it sets itself up again.</summary>
    public virtual void UpdateHandle()
    {
        // Slots that came after the last set-up would otherwise be out of a swipe's reach.
        if (Slot.Count == 0 || swipeCtrl.maxValue < 0)
        {
            SetUp();
            return;
        }

        for (int i = 0; isShow && i < Slot.Count; i++)
        {
            Transform slot = Slot[i].Transform;
            float x = minXPos + ((i - swipeCtrl.smoothValue) * xDist * swipeSmoothFactor);
            Vector3 spot = new(x, slot.LocalPosition.Y, SetPosition_Z(i));

            // Every move has the canvas painted anew.
            if (slot.LocalPosition != spot || slot.LocalScale != Vector3.One)
            {
                (slot.LocalPosition, slot.LocalScale) = (spot, Vector3.One);
            }
        }
    }

    public virtual void UpdateAfterHandle() { }

    /// <inheritdoc/>
    public virtual int GetCurrentValue() => swipeCtrl.currentValue;

    /// <inheritdoc/>
    public virtual void SetCurrentValue(int value) => swipeCtrl.smoothValue = swipeCtrl.currentValue = value;

    /// <inheritdoc/>
    public virtual bool isControl() => isShow;

    /// <inheritdoc/>
    public virtual void SetIsControl(bool isShow) => this.isShow = isShow;

    public virtual void UpdateExtraHandle(UpdateSwipeHandle? handle) => handle?.Invoke();

    /// <summary>The depth of a slot; the current one lies behind the others.</summary>
    public float SetPosition_Z(int index)
        => index + swipeCtrl.smoothValue + (index == swipeCtrl.currentValue ? swipeCtrl.maxValue + 1 : 0);

    public int GetSlotLength() => Slot.Count;

    /// <inheritdoc/>
    protected override void OnCreated() => SetUp();

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        UpdateBeforHandle();
        UpdateHandle();
        UpdateAfterHandle();
    }

    private void SetUp()
    {
        InitBefor();
        InitSwipeControl();
        InitAfter();
    }
}
