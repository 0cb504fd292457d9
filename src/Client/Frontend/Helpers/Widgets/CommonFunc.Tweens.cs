using System.Collections;
using System.Numerics;
using Sideline;

/// <content>The animations with which screens come and go. Templates define them; screens play them by id.</content>
public static partial class CommonFunc
{
    private const double SecondsBetweenLooks = 0.05;

    /// <summary>The settings of the last list that slid in.</summary>
    public static TweenSettings? tweenParams;

    private static readonly Action s_nothing = () => { };

    /// <summary>Moves a property from a value to where it is.</summary>
    public static Tween TweenFrom(
        object target, float duration, string propName, object endVal, int easeType, Action? complete = null)
        => Tween.From(target, duration,
            new TweenSettings { Ease = (EaseType)easeType, Completed = complete }.Add(propName, endVal));

    /// <summary>Moves a property from where it is to a value.</summary>
    public static Tween TweenTo(
        object target, float duration, string propName, object endVal, int easeType, Action? complete = null)
        => Tween.To(target, duration,
            new TweenSettings { Ease = (EaseType)easeType, Completed = complete }.Add(propName, endVal));

    /// <summary>Has everything that moves an object jump to its end.</summary>
    public static void TweenComplete(object target) => Tween.All.CompleteOf(target);

    /// <summary>The tweens of an id.</summary>
    public static List<Tween> GetTweensList(string id) => Tween.All.Find(id);

    /// <summary>
    /// Restarts the tweens of an id. Whatever goes wrong is a warning, so that no screen gets stuck on a missing
    /// animation.
    /// </summary>
    /// <param name="id">Which ones.</param>
    /// <param name="beforeCall">Called first, whether or not there are any.</param>
    /// <param name="startCall">Called when exactly one was restarted.</param>
    /// <param name="afterCall">Called once the first of them has ended, unless its owner rests by then.</param>
    /// <param name="owner">Whose routine waits for the end.</param>
    public static void TweenRestartById(string? id, Action? beforeCall = null, Action? startCall = null,
        Action? afterCall = null, Component? owner = null)
    {
        if (string.IsNullOrEmpty(id))
        {
            return;
        }

        beforeCall?.Invoke();
        try
        {
            if (Tween.All.Find(id) is not [{ } first, ..])
            {
                return;
            }

            if (Tween.All.Restart(id) == 1)
            {
                startCall?.Invoke();
            }

            if (owner != null && afterCall is not null && owner.Object.Active)
            {
                WaitAnew(owner, first.Duration, afterCall);
            }
        }
        catch (Exception error)
        {
            Log.Warning(
                $"+++catch exception in [TweenRestartById]: id is {id}message: {error.Message} inner execption: {error.InnerException?.Message}");
        }
    }

    /// <summary>Restarts one tween of a list, and calls back once it has ended; at once when its owner rests.</summary>
    public static void TweenRestartById(Component? owner, List<Tween?>? tweenList, string? id, Action? callBack)
    {
        if (string.IsNullOrEmpty(id) || tweenList?.Find(tween => tween?.Id == id) is not { } found)
        {
            return;
        }

        found.Restart();
        if (owner != null && owner.Object.ActiveInScene && callBack is not null)
        {
            WaitAnew(owner, found.Duration + found.Delay, callBack);
        }
        else
        {
            callBack?.Invoke();
        }
    }

    /// <summary>Has the tweens of an id jump to their ends.</summary>
    public static void TweenStopByID(string id) => Tween.All.Complete(id);

    /// <summary>Has the tweens of an id stand still.</summary>
    public static void TweenPauseByID(string id) => Tween.All.Pause(id);

    /// <summary>Plays the tweens of an id, and calls back when it was exactly one.</summary>
    public static void TweenPlayById(
        string id, Action? beforeCall = null, Action? afterCall = null, Component? owner = null)
    {
        beforeCall?.Invoke();
        if (Tween.All.Play(id) == 1)
        {
            afterCall?.Invoke();
        }
    }

    /// <summary>Restarts the tween of one id, and with it those of another.</summary>
    public static void RestartTweenPair(string firstTweenID, string secondTweenID)
        => TweenRestartById(firstTweenID, startCall: () => TweenRestartById(secondTweenID));

    /// <summary>Calls back once more than so many seconds of the game have passed.</summary>
    public static IEnumerator OnWaitForTime(double timer, Action? callBack)
    {
        double begin = Time.Now;
        Wait pause = Wait.Seconds(SecondsBetweenLooks);
        do
        {
            yield return pause;
        }
        while (Time.Now - begin <= timer);
        callBack?.Invoke();
    }

    /// <summary>Slides a list in from a point to where it stands.</summary>
    public static void AddTweenAnimation(Transform? target, float posX, float posY)
    {
        if (target == null)
        {
            return;
        }

        tweenParams = new TweenSettings
        {
            Ease = EaseType.EaseOutExpo,
            Completed = () => target.LocalPosition = new Vector3(0, posY, 0),
        }.Add("localPosition", new Vector3(posX, posY, 0));
        Tween.From(target, 0.5, tweenParams);
    }

    /// <summary>Slides a list in from one side, in place of an earlier slide.</summary>
    public static void AddTweenAnimationHorizontal(Transform? target, float init_pos_x, float final_pos_x)
    {
        if (target == null)
        {
            return;
        }

        string id = target.Object.Name;
        Tween.All.Kill(id);
        target.LocalPosition = new Vector3(init_pos_x, target.LocalPosition.Y, 0);
        tweenParams = new TweenSettings { Ease = EaseType.EaseOutExpo, Delay = 0.02, Id = id, Completed = s_nothing }
            .Add("localPosition", new Vector3(-final_pos_x, 0, 0));
        Tween.To(target, 0.5, tweenParams);
    }

    /// <summary>
    /// Moves a slider from one share to another in large steps. The first call back gets where it goes.
    /// </summary>
    public static IEnumerator UpdateSliderProcess(
        float preRatio, float nextRatio, Slider slider, Action<float>? beforeCall, Action? afterCall = null)
    {
        beforeCall?.Invoke(nextRatio);
        return MoveSlider(preRatio, nextRatio, slider, 0.02f, 0.01, afterCall);
    }

    /// <summary>Moves a slider from one share to another in small steps.</summary>
    public static IEnumerator UpdateSliderProcess(
        float preRatio, float nextRatio, Slider slider, Action? beforeCall, Action? afterCall = null)
    {
        beforeCall?.Invoke();
        return MoveSlider(preRatio, nextRatio, slider, 0.005f, 0.0025, afterCall);
    }

    private static IEnumerator MoveSlider(
        float from, float to, Slider slider, float step, double pause, Action? afterCall)
    {
        slider.Value = from;
        Wait wait = Wait.Seconds(pause);
        int way = from > to ? -1 : 1;
        for (float ratio = from; way * ratio <= way * to; ratio += way * step)
        {
            slider.Value = ratio;
            yield return wait;
        }

        slider.Value = to;
        afterCall?.Invoke();
    }

    private static void WaitAnew(Component owner, double seconds, Action callBack)
    {
        owner.StopRoutines(nameof(OnWaitForTime));
        owner.Run(OnWaitForTime(seconds, callBack));
    }
}
