namespace Zanra;

/// <summary>What the follow camera looks at.</summary>
public partial class ArcadeTargetInfo
{
    /// <summary>The short movements of the follow camera; none without such a camera.</summary>
    public static CameraMovement? cameraMovement;
}
