/*
 * Runs a timed flag: StartInvincible stores the duration and starts a routine that sets
 * isInvincible, counts frame time and clears it again, while StopInvincible ends it early.
 */
using System.Collections;
using Sideline;

namespace Zanra;

/// <content>The moments after a fall in which the player can't be knocked over again.</content>
public sealed partial class Character
{
    public Invincible invincible;

    private Routine? _invincibility;

    public void StartInvincible(float duration)
    {
        // An older routine left running would clear the flag before the new time is up.
        StopInvincible();
        invincible.duration = duration;
        _invincibility = Run(InvincibleCoroutine());
    }

    public void StopInvincible()
    {
        invincible.isInvincible = false;
        _invincibility?.Stop();
        _invincibility = null;
    }

    public IEnumerator InvincibleCoroutine()
    {
        invincible.isInvincible = true;
        float elapsed = 0f;
        // With 0.1 s and frames of 0.04 s, elapsed goes 0.04, 0.08, 0.12, and the flag falls on
        // the fourth step. A duration of 0 clears it at once.
        while (elapsed < invincible.duration)
        {
            elapsed += Time.Delta;
            yield return null;
        }

        invincible.isInvincible = false;
    }

    public struct Invincible
    {
        public bool isInvincible;
        public float duration;
    }
}
