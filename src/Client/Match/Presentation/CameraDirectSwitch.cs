/*
 * Names six camera styles, but gives the default as both the current and the next one.
 */
using Sideline;

namespace Zanra;

/// <summary>Lets the user choose how the camera follows the match.</summary>
[StandIn("There is only the default style, and the match has no switch.")]
public partial class CameraDirectSwitch : Component
{
    public enum CameraDirectTypes
    {
        Default = 0,
        Forward = 1,
        Smooth = 2,
        CloseUp = 3,
        HighAngle = 4,
        WideView = 5,
    }

    public CameraDirectTypes currentSequence => CameraDirectTypes.Default;

    public CameraDirectTypes nextSequence => CameraDirectTypes.Default;

    /// <summary>
    /// Changes nothing: both properties are constant and answer the same after a call.
    /// </summary>
    public void Swith()
    {
    }
}
