using System.Numerics;
using Sideline;

/// <summary>Words that float up and go.</summary>
public sealed class FloatingEffect : Component
{
    public Label content = null!;

    /// <summary>An icon beside the words.</summary>
    public SceneObject? extraImg;

    private Vector3 startPos;
    private Action? Call;
    private Tween? _float;

    /// <summary>Whether they are on their way.</summary>
    public bool IsFloating => _float is { IsKilled: false, IsComplete: false };

    /// <summary>Shows words, lets them rise for twice so many seconds, and calls back when they are gone.</summary>
    public void ShowFloating(string msg, float duratin, Action? call_, bool isShow)
    {
        Object.Active = true;
        Call = call_;
        startPos = Transform.LocalPosition;
        content.Text = msg;
        extraImg?.Active = isShow;
        TweenSettings rise = new() { Loops = 2, Loop = LoopType.Incremental, Delay = 0.2, Completed = End };
        _float = Tween.To(Transform, duratin, rise.Add("localPosition", new Vector3(0, 50, 0)));
    }

    /// <summary>A switch of scenes ends all tweens, and may begin well before this scene goes.</summary>
    protected override void OnFrame()
    {
        if (_float is { IsKilled: true })
        {
            End();
        }
    }

    private void End()
    {
        _float = null;
        Transform.LocalPosition = startPos;
        content.Text = "";
        Object.Active = false;
        Call?.Invoke();
    }
}
