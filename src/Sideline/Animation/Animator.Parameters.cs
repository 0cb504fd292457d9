using System.Numerics;

namespace Sideline;

/// <content>Values by name, by which the game tells the animation what goes on around it.</content>
public sealed partial class Animator
{
    /// <summary>-1 turning hard to the left, 1 to the right: whoever runs leans into it.</summary>
    public const string TurnParameter = "Turn";

    private readonly Dictionary<string, float> _numbers = [];
    private readonly HashSet<string> _triggers = [];
    private string[]? _watched;

    /// <summary>
    /// What the head follows in states that watch, as the name of three parameters: "Ball" stands for "Ball.x",
    /// "Ball.y" and "Ball.z", a point as seen from the object.
    /// </summary>
    public string Watched
    {
        get => _watched?[0][..^2] ?? "";
        set => _watched = value.Length == 0 ? null : [value + ".x", value + ".y", value + ".z"];
    }

    /// <summary>A parameter's value; 0 until it is set.</summary>
    public float GetFloat(string name) => _numbers.GetValueOrDefault(name);

    /// <summary>Sets a parameter at once.</summary>
    public void SetFloat(string name, float value) => _numbers[name] = value;

    /// <summary>Moves a parameter toward a value, nearly there after the damping time.</summary>
    public void SetFloat(string name, float value, float dampingSeconds, float deltaSeconds)
    {
        const float NearlyThere = 3;
        float missing = dampingSeconds <= 0 ? 0 : MathF.Exp(-deltaSeconds * NearlyThere / dampingSeconds);
        _numbers[name] = float.Lerp(value, GetFloat(name), missing);
    }

    /// <summary>Whether a bool parameter is set.</summary>
    public bool GetBool(string name) => GetFloat(name) != 0;

    /// <summary>Sets or clears a bool parameter.</summary>
    public void SetBool(string name, bool value) => _numbers[name] = value ? 1 : 0;

    /// <summary>A whole parameter's value; 0 until it is set.</summary>
    public int GetInteger(string name) => (int)GetFloat(name);

    /// <summary>Sets a whole parameter.</summary>
    public void SetInteger(string name, int value) => _numbers[name] = value;

    /// <summary>Sets a trigger, which stays set until a transition that asks for it is taken.</summary>
    public void SetTrigger(string name) => _triggers.Add(name);

    /// <summary>Takes a trigger back.</summary>
    public void ResetTrigger(string name) => _triggers.Remove(name);

    private Vector3 WatchedPoint() => new(GetFloat(_watched![0]), GetFloat(_watched[1]), GetFloat(_watched[2]));
}
