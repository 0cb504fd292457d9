namespace Zanra;

/// <content>The camera that follows whoever gets the ball.</content>
public partial class CameraManager
{
    public AutoCam? autoCam;
}
