using System.Numerics;

namespace Sideline;

/// <summary>
/// An eye that looks along its object's z axis. Of several, the one of the highest order shows the picture.
/// </summary>
public sealed class Camera : Component
{
    private (Matrix4x4 Place, float FieldOfView, float Height, Vector2 Screen) _seenFrom;
    private Matrix4x4 _toPicture;

    /// <summary>The vertical opening in degrees, for a picture that is wide enough.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>
    /// The vertical opening in radians. A narrow picture shows more above and below, not less at the sides.
    /// </summary>
    public float Opening => 2 * MathF.Atan(MathF.Tan(FieldOfView * MathF.PI / 360) * Screen.Narrowness);

    /// <summary>Nothing nearer is drawn.</summary>
    public float Near { get; set; } = 0.1f;

    /// <summary>Nothing further away is drawn.</summary>
    public float Far { get; set; } = 160;

    /// <summary>
    /// Moves the drawn picture right and up by parts of its size, for jolts. Where things are on the screen doesn't
    /// change.
    /// </summary>
    public Vector2 Jolt { get; set; }

    /// <summary>How the picture is smeared, if at all.</summary>
    public RadialBlur? Blur { get; set; }

    /// <summary>Which camera goes before the others.</summary>
    public int Order { get; set; }

    /// <summary>Half the picture's height in metres, for a camera without perspective; else 0.</summary>
    public float OrthographicSize { get; set; }

    /// <summary>The layers whose figures, pictures, ribbons and particles the camera shows.</summary>
    public LayerMask CullingMask { get; set; } = LayerMask.All;

    /// <summary>
    /// Cameras in this one's place. While their objects are active, their layers are drawn in this one's pass.
    /// </summary>
    public List<Camera> Companions { get; set; } = [];

    /// <summary>The camera whose picture is shown, or none.</summary>
    public static Camera? Main
    {
        get
        {
            Camera? main = null;
            foreach (Camera camera in Engine.Current.Drawables.Cameras)
            {
                main = main is null || camera.Order > main.Order ? camera : main;
            }

            return main;
        }
    }

    /// <summary>Takes points of the world to the camera's view: x left, y up, looking along -z.</summary>
    public Matrix4x4 View => Matrix4x4.CreateLookAt(
        Transform.Position, Transform.Position + Transform.Forward, Transform.Up);

    /// <summary>Takes points of the view to the flat picture.</summary>
    public Matrix4x4 Projection => OrthographicSize > 0
        ? Matrix4x4.CreateOrthographic(
            2 * OrthographicSize * Screen.Width / Screen.Height, 2 * OrthographicSize, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfView(Opening, Screen.Width / Screen.Height, Near, Far);

    /// <summary>Whether the camera shows what belongs to an object's layer.</summary>
    public bool Sees(Component thing)
    {
        LayerMask layers = CullingMask;
        foreach (Camera companion in Companions)
        {
            layers |= companion.Object.ActiveInScene ? companion.CullingMask : default;
        }

        return layers.Has(thing.Object.Layer);
    }

    /// <summary>
    /// Where a point of the world is on the screen, in pixels from the top left; z is its distance in front of the
    /// camera, negative behind it.
    /// </summary>
    public Vector3 ToScreen(Vector3 world)
    {
        // Many ask in a frame, and the camera moves once.
        (Matrix4x4, float, float, Vector2) from =
            (Transform.Matrix, FieldOfView, OrthographicSize, new Vector2(Screen.Width, Screen.Height));
        if (_seenFrom != from)
        {
            (_seenFrom, _toPicture) = (from, View * Projection);
        }

        Vector4 seen = Vector4.Transform(new Vector4(world, 1), _toPicture);
        float scale = seen.W == 0 ? 0 : 1 / seen.W;
        return new Vector3(
            (1 - (seen.X * scale)) * 0.5f * Screen.Width,
            (1 - (seen.Y * scale)) * 0.5f * Screen.Height,
            Vector3.Dot(world - Transform.Position, Transform.Forward));
    }

    /// <summary>
    /// Where a point of the world is in the picture: from 0 to 1 from the bottom left; z is its distance in front of
    /// the camera.
    /// </summary>
    public Vector3 ToViewport(Vector3 world)
    {
        Vector3 screen = ToScreen(world);
        return new Vector3(screen.X / Screen.Width, 1 - (screen.Y / Screen.Height), screen.Z);
    }

    /// <summary>The direction in the world in which a point of the screen lies.</summary>
    public Vector3 Toward(Vector2 screen)
    {
        float rise = MathF.Tan(Opening / 2);
        float right = ((2 * screen.X / Screen.Width) - 1) * rise * Screen.Width / Screen.Height;
        float up = (1 - (2 * screen.Y / Screen.Height)) * rise;

        return Vector3.Normalize(Transform.Forward + (Transform.Right * right) + (Transform.Up * up));
    }

    /// <inheritdoc/>
    protected internal override void OnEnabled() => Engine.Drawables.Cameras.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisabled() => Engine.Drawables.Cameras.Remove(this);
}
