using System.Numerics;

namespace Sideline;

/// <summary>Moves objects that hardly anybody looks at, such as the bones of a body: only when somebody does.</summary>
internal interface IPoser
{
    /// <summary>Brings the objects to where they belong now; cheap when they are there already.</summary>
    void Pose();

    /// <summary>How far from its place what the object carries is drawn, in metres along the world's axes.</summary>
    Vector3 DrawnAside => Vector3.Zero;
}
