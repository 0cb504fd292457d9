using System.Collections;

namespace Zanra;

/// <content>The moments after a fall in which the player can't be knocked over again.</content>
public sealed partial class Character
{
    public Invincible invincible;

    public void StartInvincible(float duration) => throw new NotImplementedException();

    public void StopInvincible() => throw new NotImplementedException();

    public IEnumerator InvincibleCoroutine() => throw new NotImplementedException();

    public struct Invincible
    {
        public bool isInvincible;
        public float duration;
    }
}
