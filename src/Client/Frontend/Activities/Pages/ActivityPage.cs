using Sideline;

/// <summary>A page of the activities, whose middle slides in.</summary>
public abstract class ActivityPage : Component
{
    private const float SlideInFrom = 1500;

    public Transform moveTarget = null!;

    public void OnClose() => Object.Active = false;

    protected void Appear()
    {
        Object.Active = true;
        CommonFunc.AddTweenAnimation(moveTarget, SlideInFrom, moveTarget.LocalPosition.Y);
    }
}
