using Sideline;

namespace Zanra;

/// <summary>Helps with a scene's cameras.</summary>
public static partial class CameraUtils
{
    /// <summary>An object's place in its scene, as "/Court/Rig/Cam".</summary>
    public static string GetGameObjectPath(SceneObject obj) => $"/{obj.Path}";

    /// <summary>Leaves no camera of the running scenes on.</summary>
    public static void DisableAllCameras()
    {
        foreach (Camera camera in Sideline.Engine.Current.Drawables.Cameras.ToArray())
        {
            (camera.Enabled, camera.CullingMask) = (false, default);
        }
    }
}
