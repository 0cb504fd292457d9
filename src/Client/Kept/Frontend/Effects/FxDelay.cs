using System.Collections;
using Sideline;

/// <summary>Hides its children for a while each time it is switched on.</summary>
public sealed class FxDelay : Component
{
    /// <summary>The while, in seconds.</summary>
    public float delayTime = 1;

    protected override void OnEnabled() => Run(HideAndShow());

    private IEnumerator HideAndShow()
    {
        Show(false);
        yield return Wait.Seconds(delayTime);
        Show(true);
    }

    private void Show(bool isShown) => Array.ForEach([.. Object.Children], child => child.Active = isShown);
}
