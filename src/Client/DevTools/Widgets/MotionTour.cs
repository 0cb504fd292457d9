using System.Collections;
using Sideline;

/// <summary>The page of the widgets' scene with what moves, fades and gives way to a finger.</summary>
public sealed class MotionTour : Component
{
    /// <summary>What is played one after the other.</summary>
    public SceneObject[] Queued = [];

    public SelectToggle[] Choices = [];

    /// <summary>Shows what the toggle that is on stands for.</summary>
    public Label Chosen = null!;

    private readonly AniEffectManager _queue = new();
    private bool _isPlaying;

    public void PlayQueue()
    {
        if (!_isPlaying)
        {
            Array.ForEach(Queued, _queue.AddRearEffectQueue);
            Run(Play());
        }
    }

    /// <inheritdoc/>
    protected override void OnStart()
        => Array.ForEach(Choices, choice => choice.aParamreturnOKTypeHandle = type => Chosen.Text = $"type {type}");

    /// <inheritdoc/>
    protected override void OnDisabled()
    {
        _queue.ClearAniEffectQueue();
        _isPlaying = false;
    }

    private IEnumerator Play()
    {
        _isPlaying = true;
        yield return Run(_queue.PlayListAni());
        _isPlaying = false;
    }
}
