using System.Numerics;
using System.Text;
using Sideline;

/// <summary>Words that float up, wait until they can have been read, and go.</summary>
public sealed class FloatingEffect : Component
{
    /// <summary>Han characters have three bytes in a text, and take as long to read as three letters.</summary>
    private const double SecondsForByte = 0.065;

    public Label content = null!;

    /// <summary>An icon beside the words.</summary>
    public SceneObject? extraImg;

    private Vector3 startPos;
    private Action? Call;
    private Tween? _float;

    /// <summary>The time at which they go; 0 while they rise, and afterwards.</summary>
    private double _end;

    /// <summary>Whether they are on their way. Once they have arrived, others may take their place.</summary>
    public bool IsFloating => _float is { IsKilled: false, IsComplete: false };

    /// <summary>Shows words, lets them rise for twice so many seconds, and calls back when they are gone.</summary>
    public void ShowFloating(string msg, float duratin, Action? call_, bool isShow)
    {
        Leave();
        Object.Active = true;
        Call = call_;
        startPos = Transform.LocalPosition;
        content.Text = msg;
        extraImg?.Active = isShow;
        double end = Time.Real + (Encoding.UTF8.GetByteCount(msg) * SecondsForByte);
        TweenSettings rise = new()
        {
            Loops = 2,
            Loop = LoopType.Incremental,
            Delay = 0.2,
            Completed = () => (_float, _end) = (null, end),
        };
        _float = Tween.To(Transform, duratin, rise.Add("localPosition", new Vector3(0, 50, 0)));
    }

    /// <summary>Makes room for others, unless they are still rising.</summary>
    public void Leave()
    {
        if (_end > 0)
        {
            End();
        }
    }

    /// <summary>A switch of scenes ends all tweens, and may begin well before this scene goes.</summary>
    protected override void OnFrame()
    {
        if (_float is { IsKilled: true } || (_end > 0 && Time.Real >= _end))
        {
            End();
        }
    }

    private void End()
    {
        (_float, _end) = (null, 0);
        Transform.LocalPosition = startPos;
        content.Text = "";
        Object.Active = false;
        Call?.Invoke();
    }
}
