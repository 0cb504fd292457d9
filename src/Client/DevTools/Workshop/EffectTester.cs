using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Plays a clip of the body that it sits on, and an effect, so that the one can be fitted to the other.</summary>
public sealed class EffectTester : Component
{
    private const string RestState = "Move";
    private const float SecondsOfBlend = 0.1f;

    /// <summary>The state to play, which has the name of its clip.</summary>
    public string clip = "";

    /// <summary>The effect to test.</summary>
    public ParticleSystem? particleSystem { get => field.OrNull(); set; }

    /// <summary>Where the effect begins.</summary>
    public Bone bone;

    /// <summary>Whether it goes along with the body.</summary>
    public Layer layer;

    private Routine? coroutine;
    private Animator animator = null!;
    private Transform[] transforms = [];

    public enum Bone
    {
        None = 0,
        Hand = 1,
        Head = 2,
    }

    public enum Layer
    {
        None = 0,
        Parent = 1,
    }

    public void PlayCharacterAnimation()
    {
        coroutine?.Stop();
        particleSystem?.Stop();
        Reset();
        animator.Play(clip);
        coroutine = Run(PlayCoroutine(GetLength()));
    }

    /// <summary>Has the body stand again, and leaves the effect where it is.</summary>
    public void Reset()
    {
        animator.CrossFadeInFixedTime(RestState, SecondsOfBlend);
        coroutine = null;
        particleSystem?.Object.MoveUnder(null, keepPlace: true);
    }

    /// <summary>How long the clip lasts; 0 if the body has none of that name.</summary>
    public float GetLength()
        => animator.Controller is { } all && all.ClipNames.Contains(clip) ? all.FindClip(clip)?.Length ?? 0 : 0;

    public void PlayParticleSystem()
    {
        if (particleSystem is not { } effect)
        {
            return;
        }

        if (layer == Layer.Parent)
        {
            effect.Object.MoveUnder(Object, keepPlace: true);
        }

        effect.Transform.Position = transforms[(int)bone].Position;
        effect.Play();
    }

    protected override void OnCreated()
    {
        animator = Object.GetInChildren<Animator>(inactiveToo: true)!;
        transforms = [Transform, Below("Ball_Point"), Below("Bip01 HeadNub")];
    }

    private Transform Below(string name) => Object.FindBelow(name)?.Transform ?? Transform;

    private IEnumerator PlayCoroutine(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.EndOfFrame;
        Reset();
    }
}
