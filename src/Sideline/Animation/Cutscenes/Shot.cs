using System.Numerics;

namespace Sideline;

/// <summary>One take of a cutscene's camera. It lasts until the next begins.</summary>
[TemplateRecord]
public sealed class Shot
{
    /// <summary>When it begins, in seconds.</summary>
    public float At { get; set; }

    /// <summary>Where the camera begins, as seen from the cutscene's object.</summary>
    public Vector3 From { get; set; }

    /// <summary>Where the camera ends.</summary>
    public Vector3 To { get; set; }

    /// <summary>What the camera stays turned to; the cutscene's object when nothing is named.</summary>
    public Transform? LookAt { get; set; }

    /// <summary>From that object to the middle of the picture, in metres along the world's axes.</summary>
    public Vector3 Aim { get; set; } = new(0, 1.2f, 0);

    /// <summary>The vertical opening in degrees.</summary>
    public float FieldOfView { get; set; } = 40;
}
