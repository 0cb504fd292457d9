using Sideline;

/// <summary>Slides one group of panels out and another in, and back at the next press. An arrow turns with them.</summary>
public sealed class MainSwipeRoll : Component
{
    private const float SecondsBetween = 0.3f;

    /// <summary>Shown while the second group is in.</summary>
    public SceneObject buttom = null!;
    public SceneObject obj_first = null!;
    public SceneObject obj_second = null!;
    public List<TweenPosition> FIRST = [];
    public List<TweenPosition> SECOND = [];
    public TweenRotation rotation = null!;

    /// <summary>How often it was pressed.</summary>
    public int incount { get; private set; }

    /// <summary>Whether it can be pressed: not while they slide.</summary>
    public bool isGo { get; private set; } = true;

    public void OnClick()
    {
        if (!isGo)
        {
            return;
        }

        bool isSecond = ++incount % 2 == 1;
        isGo = false;
        buttom.Active = isSecond;
        foreach (TweenPosition panel in isSecond ? FIRST : SECOND)
        {
            Slide(panel, isSecond, 0, () => panel.Object.Active = false);
        }

        (isSecond ? obj_second : obj_first).SiblingIndex = int.MaxValue;
        foreach (TweenPosition panel in isSecond ? SECOND : FIRST)
        {
            Slide(panel, isSecond, SecondsBetween, () => isGo = true);
        }

        Begin(rotation, isSecond);
    }

    private static void Slide(TweenPosition panel, bool isSecond, float delay, Action done)
    {
        panel.Object.Active = true;
        panel.delay = delay;
        panel.SetOnComplet(done);
        Begin(panel, isSecond);
    }

    private static void Begin(TweenMotion motion, bool isSecond)
    {
        if (isSecond)
        {
            motion.Init();
        }
        else
        {
            motion.BearInit();
        }

        motion.Excute();
    }
}
