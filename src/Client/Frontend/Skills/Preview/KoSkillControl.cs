using System.Collections;
using System.Numerics;
using Sideline;
using Step = SkillReviewDatas.SkillKeyCmd;

/// <summary>
/// A small copy of the match's controls that shows what a player would press, with a hand that does it.
/// </summary>
public sealed class KoSkillControl : Component
{
    private const string Idle = "disc";
    private const string Down = "disc-go";
    private const char Slide = 'l';
    private const int Ticks = 10;

    /// <summary>The ways of the knob, from the rim on with the clock.</summary>
    private static readonly Vector2[] s_ways =
    [
        new(0, 1), new(0.7f, 0.7f), new(1, 0), new(0.7f, -0.7f),
        new(0, -1), new(-0.7f, -0.7f), new(-1, 0), new(-0.7f, 0.7f),
    ];

    /// <summary>How far the hand leans after each tick, in degrees.</summary>
    private static readonly float[] s_click = [0, 8, 16, 24, 32, 32, 24, 16, 8, 0];
    private static readonly float[] s_press = [0, 8, 16, 24, 32];
    private static readonly float[] s_release = [32, 32, 32, 32, 32, 32, 24, 16, 8, 0];

    public SceneObject thumb = null!;

    /// <summary>
    /// The buttons of the match: circle, cross, triangle and rectangle, and the one for special moves.
    /// </summary>
    public Panel o = null!;
    public Panel x = null!;
    public Panel t = null!;
    public Panel s = null!;
    public Panel f = null!;

    /// <summary>The hand.</summary>
    public SceneObject? handTips;

    private Routine? _steps;
    private Routine? _motion;
    private Panel? _pressed;

    /// <summary>Where the knob rests, in the units of the world: its stick moves when the window's shape changes.</summary>
    public Vector2 originPos
    {
        get
        {
            PlaceRect knob = PlaceRect.Of(thumb);
            return knob.Position - (knob.AnchoredPosition / PlaceRect.WorldUnit);
        }
    }

    /// <summary>Plays some steps, once.</summary>
    public void StartSimulateCmd(List<Step>? steps)
    {
        if (steps is null)
        {
            handTips.OrNull()?.Active = false;
            return;
        }

        _steps = Run(Play(steps));
    }

    /// <summary>Lets go of everything.</summary>
    public void StopSimulateCmd()
    {
        _steps?.Stop();
        LetGo();
    }

    /// <summary>Shows the hand in the middle of what it lies on.</summary>
    public void ResetHandTips()
    {
        if (handTips != null)
        {
            handTips.Active = true;
            PlaceRect.Of(handTips).AnchoredPosition = Vector2.Zero;
        }
    }

    public Panel? GetInputButton(char letter) => letter switch
    {
        'o' => o,
        'x' => x,
        't' => t,
        's' => s,
        'f' => f,
        _ => null,
    };

    private IEnumerator Play(List<Step> steps)
    {
        for (int i = 0; i < steps.Count; i++)
        {
            LetGo();
            Step step = steps[i];
            char next = steps.ElementAtOrDefault(i + 1)?.cmd ?? '0';
            if (step.dir >= 0 && step.dir < s_ways.Length)
            {
                PlaceRect.Of(thumb).Position = originPos + s_ways[step.dir];
            }

            if (step.cmd == Slide && GetInputButton(next) is { } target)
            {
                _motion = handTips == null ? null : Run(SlideTo(handTips, target, step.duration));
            }
            else if (GetInputButton(step.cmd) is { } button)
            {
                (_pressed, button.Style) = (button, Down);
                handTips.OrNull()?.MoveUnder(button.Object);
                ResetHandTips();
                float[] leans = next == Slide ? s_press : i > 0 && steps[i - 1].cmd == Slide ? s_release : s_click;
                _motion = Run(Lean(leans, step.duration));
            }
            else
            {
                handTips.OrNull()?.Active = false;
            }

            yield return Wait.Seconds(step.duration);
        }

        LetGo();
    }

    private void LetGo()
    {
        _motion?.Stop();
        PlaceRect.Of(thumb).Position = originPos;
        _pressed?.Style = Idle;
        _pressed = null;
    }

    private IEnumerator Lean(float[] leans, float seconds)
        => EachTick(leans.Length, seconds, tick => handTips.OrNull()?.Get<Place>()?.Turn = leans[tick]);

    /// <summary>Does something at each tenth of a step. Where frames are longer, it leaves some out to keep the time.</summary>
    private static IEnumerator EachTick(int ticks, float seconds, Action<int> act)
    {
        double begin = Time.Now;
        for (int tick = 0; tick < ticks; tick = (int)((Time.Now - begin) * Ticks / seconds))
        {
            act(tick);
            yield return null;
        }
    }

    private IEnumerator SlideTo(SceneObject hint, Panel target, float seconds)
    {
        PlaceRect hand = PlaceRect.Of(hint);
        Vector2 from = hand.Position;
        hint.MoveUnder(target.Object);
        ResetHandTips();
        Vector2 to = hand.Position;
        hint.MoveUnder(Object);
        return EachTick(Ticks, seconds, tick => hand.Position = Vector2.Lerp(from, to, tick / (float)Ticks));
    }
}
