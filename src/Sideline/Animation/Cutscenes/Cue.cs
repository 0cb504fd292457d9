using System.Numerics;

namespace Sideline;

/// <summary>Brings an actor into a cutscene, or gives him something else to do.</summary>
[TemplateRecord]
public sealed class Cue
{
    /// <summary>When, in seconds. Before 0, he is in the middle of his move as the cutscene begins.</summary>
    public float At { get; set; }

    /// <summary>Who is meant. He need not have a body.</summary>
    public SceneObject Actor { get; set; } = null!;

    /// <summary>Where he stands, as seen from his parent.</summary>
    public Vector3 Place { get; set; }

    /// <summary>Where he is turned to, in degrees.</summary>
    public float Yaw { get; set; }

    /// <summary>The state that the first animator below him plays; empty for whatever it plays.</summary>
    public string Play { get; set; } = "";
}
