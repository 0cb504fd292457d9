/*
 * Shows a row of pictures in turn by sliding two views past each other. LoadImg runs once after
 * creation: it takes the pictures from a patched or a shipped bundle, or keeps those already set,
 * and then makes the dots. From then on the timer in OnFrame, the dots through Select, and OnLeft
 * and OnRight all end in Slide. Slide moves the waiting view to the centre and the shown one out,
 * and OnComplete then exchanges their roles.
 */
using System.Collections;
using System.Numerics;
using Sideline;
using Zanra.Engine;

/// <summary>Pictures that take turns while the player waits, with a dot for each.</summary>
public sealed class LoopImage : Component
{
    public const string GAMELAUNCHER_BUNDLE_NAME = "Assets/ZanraLobby/Res/Images/UpdatePicture.prefab.bd";

    public Transform left = null!;
    public Transform right = null!;
    public Transform center = null!;
    public DrawingView go1 = null!;
    public DrawingView go2 = null!;

    /// <summary>The dot that the others are copied from.</summary>
    public ToogleItem toogle = null!;
    public Transform parent = null!;
    public Drawing?[] sprites = [];

    /// <summary>Seconds for which a picture stays.</summary>
    public float Settime = 5;
    public bool UseBundle = true;

    private const double SlideSeconds = 0.2;

    /// <summary>
    /// Empty until LoadImg has pictures. OnFrame and Slide take this as the sign that nothing can
    /// be shown yet.
    /// </summary>
    private Toggle[] Toggles = [];
    private float time;

    // False while a slide runs.
    private bool flag = true;
    /// <summary>
    /// Tells which of the two views rests in the centre; it changes only when a slide has ended.
    /// </summary>
    private bool _isSecondShown;

    /// <summary>Which picture is shown.</summary>
    public int index { get; private set; }

    public DrawingView mainObject => _isSecondShown ? go2 : go1;

    public DrawingView SecondaryObject => _isSecondShown ? go1 : go2;

    public void Select(int i)
    {
        // Slide sets index before it turns the dot on, so a dot that answers by selecting its own
        // picture stops here and starts no second slide.
        if (i != index)
        {
            Slide(i, from: right, to: left);
        }
    }

    public void OnRight() => Slide(index + 1, from: right, to: left);

    public void OnLeft() => Slide(index - 1, from: left, to: right);

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        // Both views wait at the right until there is a picture to put in the centre.
        go1.Transform.LocalPosition = go2.Transform.LocalPosition = right.LocalPosition;
        Run(LoadImg());
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (time < Settime)
        {
            time += Time.Delta;
        }
        else if (Toggles.Length > 0)
        {
            time = 0;
            // After the last picture comes the first: with 4 pictures, (3 + 1) % 4 is 0. A single
            // picture gives its own index, so nothing moves.
            Select((index + 1) % Toggles.Length);
        }
    }

    private IEnumerator LoadImg()
    {
        string name = GAMELAUNCHER_BUNDLE_NAME.ToLowerInvariant();
        // A patched bundle goes before the one shipped with the game. Without UseBundle, neither
        // is read and sprites stays as it was set.
        if (UseBundle && PatchMgr.Inst.GetBundlePathInLocalPatchedDict(name) is { } patched)
        {
            Take(PatchMgr.TryOpen(() => Bundle.Open(patched)));
        }
        else if (UseBundle)
        {
            using WebRequest request = WebRequest.Shipped(name);
            yield return PatchMgr.Arrival(request);
            yield return null;
            Take(PatchMgr.AssetBundleFromWWW(request));
        }

        // With no picture the whole object is hidden, and no dots are made.
        if (sprites.Length == 0)
        {
            Object.Active = false;
            yield break;
        }

        go1.Drawing = sprites[index];
        go1.Transform.LocalPosition = center.LocalPosition;
        Toggles = [.. Enumerable.Range(0, sprites.Length).Select(MakeDot)];
        Toggles[0].IsOn = true;
    }

    /// <summary>
    /// A bundle that could not be opened leaves sprites unchanged. An entry that is no Drawing
    /// becomes null but keeps its place and its dot; Slide then leaves the old drawing in the view.
    /// </summary>
    private void Take(Bundle? bundle)
        => sprites = bundle is null
            ? sprites
            : [.. bundle.Paths.Select(path => bundle.Load(path, typeof(Drawing)) as Drawing)];

    private Toggle MakeDot(int picture)
    {
        // The copy gets its number and its owner before it is made active, so its dot can already
        // answer when it appears.
        SceneObject copy = toogle.Object.Copy(parent.Object);
        ToogleItem dot = copy.Get<ToogleItem>() ?? throw new InvalidOperationException("The copy of a dot is no dot.");
        (dot.index, dot.loopImage) = (picture, this);
        copy.Active = true;
        return dot.self;
    }

    private void Slide(int next, Transform from, Transform to)
    {
        // A request during a slide is dropped, not queued. Otherwise the new number is wrapped
        // around: from picture 0 of 5 to the left, (-1 + 5) % 5 is 4. This covers one step beyond
        // either end.
        if (!flag || Toggles.Length == 0)
        {
            return;
        }

        (flag, time, index) = (false, 0, (next + Toggles.Length) % Toggles.Length);
        SecondaryObject.Drawing = sprites[index] ?? SecondaryObject.Drawing;
        SecondaryObject.Transform.LocalPosition = from.LocalPosition;
        // part is the share of the way done. Both views move by the same share, so one leaves as
        // the other arrives. The roles are read anew at each step and must not change before the
        // end.
        Tween.Run(
            SlideSeconds,
            part =>
            {
                mainObject.OrNull()?.Transform.LocalPosition = Vector3.Lerp(
                    center.LocalPosition, to.LocalPosition, part);
                SecondaryObject.OrNull()?.Transform.LocalPosition = Vector3.Lerp(
                    from.LocalPosition, center.LocalPosition, part);
            },
            new TweenSettings { Ease = EaseType.Linear, Completed = OnComplete });
        Toggles[index].IsOn = true;
    }

    private void OnComplete() => (_isSecondShown, flag) = (!_isSecondShown, true);
}
