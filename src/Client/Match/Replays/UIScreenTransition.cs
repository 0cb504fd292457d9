using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Covers a cut in the picture for a while, and then hides itself.</summary>
public partial class UIScreenTransition : Component
{
    /// <summary>By how much a still is smaller than the screen, each way.</summary>
    private const int Reduction = 4;

    /// <summary>The length of the running transition, in seconds.</summary>
    public float duration = 1;

    /// <summary>Shows the still.</summary>
    public PictureView rawImage = null!;

    /// <summary>Holds the image sets. Each is named as it is asked for, and its animators take one second.</summary>
    public SceneObject imageTransitionRoot = null!;

    public Place blackScreen = null!;

    private readonly List<SceneObject> imageTransitions = [];

    public enum Mode
    {
        /// <summary>A still of the picture shrinks away.</summary>
        ZoomIn = 0,

        /// <summary>To black.</summary>
        FadeOut = 1,

        /// <summary>From black.</summary>
        FadeIn = 2,

        /// <summary>A still of the picture stays.</summary>
        ScreenCapture = 3,

        /// <summary>An image set plays.</summary>
        StaticImage = 4,
    }

    public static bool IsTransition { get; private set; }

    public bool Initialize()
    {
        imageTransitions.Clear();
        imageTransitions.AddRange(imageTransitionRoot.Children);
        blackScreen.Opacity = 0;
        Object.Active = false;
        return true;
    }

    /// <summary>Starts a transition, in place of one that runs.</summary>
    /// <param name="transitionMode">What is shown.</param>
    /// <param name="_duration">For how many seconds.</param>
    /// <param name="imageSet">The image set's name.</param>
    /// <param name="stays">It covers the picture until the scene goes: there is nothing behind it any more.</param>
    /// <returns>What runs until it is over.</returns>
    public Routine Begin(Mode transitionMode, float _duration, string? imageSet = null, bool stays = false)
    {
        duration = _duration;
        bool showsStill = transitionMode is Mode.ZoomIn or Mode.ScreenCapture;
        rawImage.Picture = showsStill ? TakeStill() : null;
        rawImage.Enabled = showsStill;
        Object.Active = true;
        if (transitionMode is Mode.FadeIn or Mode.FadeOut)
        {
            blackScreen.Object.Active = true;
        }
        else if (transitionMode == Mode.StaticImage && imageTransitions.Find(it => it.Name == imageSet) is { } set)
        {
            set.Active = true;
            set.GetAllInChildren<Animator>().ForEach(animator => animator.Speed = duration > 0 ? 1 / duration : 1);
        }

        StopRoutines();
        return Run(OnScreenTransition(transitionMode, stays));
    }

    protected override void OnEnabled()
    {
        imageTransitions.ForEach(set => set.Active = false);
        blackScreen.Object.Active = false;
        Get<Place>()?.Scale = Vector2.One;
        IsTransition = true;
    }

    protected override void OnDisabled()
    {
        IsTransition = false;
        rawImage.Picture = null;
    }

    private static Picture TakeStill()
    {
        Picture still = new(Math.Max(1, (int)Screen.Width / Reduction), Math.Max(1, (int)Screen.Height / Reduction));
        CameraManager.Instance?.defaultCamera.OrNull()?.Get<CameraResolution>()?.RenderToTexture(still);
        return still;
    }

    private IEnumerator OnScreenTransition(Mode mode, bool stays)
    {
        for (float elapsed = 0; elapsed < duration;)
        {
            elapsed += (float)Clock.FixedStep;
            float done = MathF.Min(1, elapsed / duration);
            if (mode is Mode.FadeIn or Mode.FadeOut)
            {
                blackScreen.Opacity = mode == Mode.FadeIn ? 1 - done : done;
            }
            else if (mode == Mode.ZoomIn)
            {
                Get<Place>()?.Scale = new Vector2(1 - done);
            }

            yield return Wait.FixedStep;
        }

        Object.Active = stays;
    }
}
