using System.Collections;
using Sideline;

/// <summary>Hands its object back a moment after it was enabled.</summary>
public sealed class ObjectRecyle : Component
{
    private const double Life = 0.41;

    private Action<SceneObject>? callBack;

    /// <summary>Says who takes the object back.</summary>
    public void SetData(Action<SceneObject>? _callBack) => callBack = _callBack;

    /// <inheritdoc/>
    protected override void OnEnabled() => Run(DelayDespawn());

    private IEnumerator DelayDespawn()
    {
        yield return Wait.Seconds(Life);
        callBack?.Invoke(Object);
    }
}
