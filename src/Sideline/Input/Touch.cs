using System.Numerics;

namespace Sideline;

/// <summary>A finger on the screen, or the mouse with its button held.</summary>
/// <param name="Id">Tells fingers apart; the mouse is 0.</param>
/// <param name="Position">In pixels from the top left of the window.</param>
/// <param name="Phase">What it does in this frame.</param>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
