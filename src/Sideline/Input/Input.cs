using System.Numerics;

namespace Sideline;

/// <summary>What the player does right now, short to type from anywhere in the game.</summary>
public static class Input
{
    /// <inheritdoc cref="InputState.Pointer"/>
    public static Vector2 Pointer => Engine.Current.Input.Pointer;

    /// <inheritdoc cref="InputState.Touches"/>
    public static IReadOnlyList<Touch> Touches => Engine.Current.Input.Touches;

    /// <inheritdoc cref="InputState.IsAnyDown"/>
    public static bool IsAnyDown => Engine.Current.Input.IsAnyDown;

    /// <inheritdoc cref="InputState.Axis"/>
    public static float Axis(string name) => Engine.Current.Input.Axis(name);

    /// <inheritdoc cref="InputState.Button"/>
    public static bool Button([Names(NameKind.Button)] string name) => Engine.Current.Input.Button(name);

    /// <inheritdoc cref="InputState.WasPressed(string)"/>
    public static bool WasPressed([Names(NameKind.Button)] string button) => Engine.Current.Input.WasPressed(button);

    /// <inheritdoc cref="InputState.IsDown(Key)"/>
    public static bool IsDown(Key key) => Engine.Current.Input.IsDown(key);

    /// <inheritdoc cref="InputState.IsPlayed(Key)"/>
    public static bool IsPlayed(Key key) => Engine.Current.Input.IsPlayed(key);

    /// <inheritdoc cref="InputState.WasPressed(Key)"/>
    public static bool WasPressed(Key key) => Engine.Current.Input.WasPressed(key);

    /// <inheritdoc cref="InputState.WasReleased(Key)"/>
    public static bool WasReleased(Key key) => Engine.Current.Input.WasReleased(key);
}
