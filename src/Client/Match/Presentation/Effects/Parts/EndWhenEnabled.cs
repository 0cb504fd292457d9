using Sideline;

/// <summary>Sets the trigger "End" of its object's animator whenever it is shown.</summary>
public sealed class EndWhenEnabled : Component
{
    private Animator? animator;

    protected override void OnCreated() => animator = Get<Animator>();

    protected override void OnEnabled() => animator.OrNull()?.SetTrigger("End");
}
