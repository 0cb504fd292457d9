using System.Numerics;

namespace Zanra;

/// <summary>The stick and four buttons at one moment.</summary>
public sealed class InputSnapShotRecord
{
    /// <summary>When the snapshot was taken, in played seconds.</summary>
    public float time;

    public Vector3 moveInput;

    /// <summary>The held buttons as bits: triangle 8, rectangle 4, cross 2, circle 1.</summary>
    public int buttonInput;
}
