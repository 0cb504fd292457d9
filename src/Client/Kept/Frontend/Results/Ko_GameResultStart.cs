/*
 * Registers itself as Instance on creation, then from its start waits for two frame ends before
 * pushing a new result context.
 */
using System.Collections;
using Sideline;

/// <summary>Opens the result screen, without a result, in a scene that has no lobby.</summary>
public sealed class Ko_GameResultStart : Component
{
    private const float ToastSeconds = 0.5f;

    public static Ko_GameResultStart? Instance { get => field.OrNull(); set; }

    public FloatingEffectPool? EffectPool;

    /// <summary>
    /// The text is dropped without an error when there is no Instance or no pool.
    /// </summary>
    public void ShowFloatingText(string text)
    {
        if (Instance != null)
        {
            EffectPool.OrNull()?.OnClickShowFloatingEffect(text, ToastSeconds, 1);
        }
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart() => Run(OpenResult());

    private static IEnumerator OpenResult()
    {
        // Both waits must pass before the push, so the screen never opens within OnStart itself.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        UIContextMgr.JustPush(new Ko_GameResultContext());
    }
}
