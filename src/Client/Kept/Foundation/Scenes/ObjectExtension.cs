using System.Numerics;
using Sideline;

/// <summary>Puts copies of templates into the scene.</summary>
public static class ObjectExtension
{
    /// <summary>A copy at the origin, not turned.</summary>
    public static SceneObject Instantiate(this Template template)
        => template.Instantiate(Vector3.Zero, Quaternion.Identity);

    /// <summary>A copy at a place.</summary>
    public static SceneObject Instantiate(this Template template, Vector3 position, Quaternion rotation)
        => template.Copy(prepare: copy =>
        {
            copy.Transform.LocalPosition = position;
            copy.Transform.LocalRotation = rotation;
        });

    /// <summary>A copy at the origin when a whole object is asked for; otherwise none.</summary>
    public static T? Instantiate<T>(this Template template)
        where T : class
        => template.Instantiate() as T;

    /// <summary>A copy at a place when a whole object is asked for; otherwise none.</summary>
    public static T? Instantiate<T>(this Template template, Vector3 position, Quaternion rotation)
        where T : class
        => template.Instantiate(position, rotation) as T;
}
