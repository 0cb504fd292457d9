using Sideline;

/// <summary>Widens the view of a camera without perspective until a least width fits on the screen.</summary>
public partial class CameraSet : Component
{
    /// <summary>The height that the view was made for, in metres. Only the width counts.</summary>
    public float devHeight = 19.2f;

    /// <summary>What must be seen across the screen, in metres.</summary>
    public float devWidth = 10.8f;

    protected override void OnStart()
    {
        Log.Info($"screenHeight = {Screen.Height}");
        if (Get<Camera>() is not { OrthographicSize: > 0 } camera)
        {
            return;
        }

        float aspect = Screen.Width / Screen.Height;
        float width = 2 * camera.OrthographicSize * aspect;
        Log.Info($"cameraWidth = {width}");
        if (width < devWidth)
        {
            camera.OrthographicSize = devWidth / (2 * aspect);
            Log.Info($"new orthographicSize = {camera.OrthographicSize}");
        }
    }
}
