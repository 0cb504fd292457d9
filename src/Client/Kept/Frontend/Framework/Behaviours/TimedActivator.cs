using System.Collections;
using Sideline;

/// <summary>Switches another object on or off, a while after it was itself switched on.</summary>
public sealed class TimedActivator : Component
{
    /// <summary>The while, in seconds.</summary>
    public float time = 1;

    public bool activate = true;
    public SceneObject? target;

    protected override void OnEnabled()
    {
        StopRoutines();
        Run(SwitchLater());
    }

    private IEnumerator SwitchLater()
    {
        yield return Wait.Seconds(time);
        target.OrNull()?.Active = activate;
    }
}
