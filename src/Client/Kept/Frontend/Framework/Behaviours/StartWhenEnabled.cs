using Sideline;

/// <summary>Sets a trigger of the animator beside it each time it is switched on.</summary>
public sealed class StartWhenEnabled : Component
{
    public string parameter = "";

    private Animator? animator;

    protected override void OnCreated() => animator = Get<Animator>();

    protected override void OnEnabled()
    {
        if (animator != null && parameter.Length > 0)
        {
            animator.SetTrigger(parameter);
        }
    }
}
