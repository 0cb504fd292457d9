using System.Numerics;
using Sideline;

/// <summary>Moves its object.</summary>
public sealed class TweenPosition : TweenMotion
{
    /// <summary>Whether the tween is killed at its end; otherwise it can be restarted by its id.</summary>
    public bool isAutoSkill = true;

    public Vector3 target_v;

    /// <inheritdoc/>
    public override void Init()
    {
        Aim(target_v);
        SetAutoSkill(isAutoSkill);
    }

    /// <inheritdoc/>
    public override void BearInit() => Aim(-target_v);

    /// <summary>Names the tweens that start from now on.</summary>
    public void SetStringID(string id) => tweenParam.Id = id;

    /// <summary>Says whether the tweens that start from now on are killed at their end.</summary>
    public void SetAutoSkill(bool isKilled) => tweenParam.EndsWhenComplete = isKilled;

    public void Restart(string id) => Tween.All.Restart(id);

    public void Kill(string id) => Tween.All.Kill(id);

    public void TweenPlay(string id) => Tween.All.Play(id);

    /// <summary>Nothing: a tween is ended by <see cref="Kill"/>.</summary>
    public void Stop(string id)
    {
    }

    private void Aim(Vector3 target) => Aim(nameof(Transform.LocalPosition), nameof(Transform.Position), target);
}
