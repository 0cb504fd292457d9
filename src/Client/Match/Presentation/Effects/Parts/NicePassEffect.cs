using Sideline;

namespace Zanra;

/// <summary>Runs particles down for as long as a nice pass makes the receiver's shot better.</summary>
public sealed class NicePassEffect : Component
{
    /// <summary>In seconds; taken from the ball when there is one.</summary>
    public float duration;

    public ParticleSystem? particleSystem;

    private float _elapsed;

    protected override void OnEnabled()
    {
        duration = Ball.Instance?.state.nicepassTime ?? duration;
        _elapsed = 0;
        particleSystem?.Progress = 1;
    }

    protected override void OnFrame()
    {
        if (_elapsed >= duration)
        {
            Object.Active = false;
            return;
        }

        _elapsed += Time.Delta;
        particleSystem?.Progress = Math.Max(1 - (_elapsed / duration), 0);
    }
}
