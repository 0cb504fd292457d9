/*
 * Switches an animator between two opposite flags from an endless routine, started each time the
 * object is enabled.
 */
using System.Collections;
using Sideline;

/// <summary>Has its animator go out and come back in, at times that nobody can foresee.</summary>
public sealed class KoMRandomAni : Component
{
    private const int LeastSecondsIn = 2;
    private const int MostSecondsIn = 6;
    private const double SecondsOut = 4;

    private Animator? animator;

    /// <inheritdoc/>
    protected override void OnCreated() => animator = Get<Animator>();

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        Go(isIn: false);
        Run(ComeAndGo());
    }

    private IEnumerator ComeAndGo()
    {
        while (true)
        {
            // Enabling has already set out, so the first time out lasts this wait plus 4 seconds;
            // later ones last only the 4.
            yield return Wait.Seconds(Chance.Show.Range(LeastSecondsIn, MostSecondsIn + 1));
            Go(isIn: false);
            yield return Wait.Seconds(SecondsOut);
            Go(isIn: true);
        }
    }

    private void Go(bool isIn)
    {
        // Both flags change together, so they stay opposite; without an animator the routine runs
        // on and sets nothing.
        animator?.SetBool("GoIn", isIn);
        animator?.SetBool("GoOut", !isIn);
    }
}
