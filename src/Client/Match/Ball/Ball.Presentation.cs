using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>What is seen and heard of the ball.</content>
public sealed partial class Ball
{
    /// <summary>Told the name of everything that happens on a recorded flight.</summary>
    public static Action<string>? onAnimEvent;

    /// <summary>Where the ball was in the last frame.</summary>
    public Vector3 lastPos;

    /// <summary>A ball that falls below this height has bounced, for the ear.</summary>
    public float bounceHeight = 0.3f;

    /// <summary>The sounds of a dribbled ball.</summary>
    public string[] clipNames = [];

    /// <summary>The ball as it is drawn.</summary>
    public SceneObject? model;

    /// <summary>Counts its owner's shot fakes.</summary>
    public CountingMachine countingMachine = null!;

    public PredictPath predictPath = null!;

    /// <summary>Hears what happens on the ball's recorded flight, in the frame in which it does.</summary>
    public void OnAnimEvent(string evt) => throw new NotImplementedException();

    /// <summary>Has the ball flash up, but not in a highlight.</summary>
    public void FlashEffect() => throw new NotImplementedException();

    public void EndFlashEffect(bool immediately) => throw new NotImplementedException();

    public void EndEffects(bool immediately) => throw new NotImplementedException();

    /// <summary>Shows or hides the ball.</summary>
    public void EnableMeshRenderer(bool value) => throw new NotImplementedException();

    /// <summary>Shows a receiver for how long a nice pass makes his shot better.</summary>
    public void PlayNicePassEffect() => throw new NotImplementedException();

    /// <summary>Shows over a shooter that he is marked or wide open, when his animation says so.</summary>
    public void OnAffected(bool isMarked, bool isWideOpen, uint charID) => throw new NotImplementedException();
}
