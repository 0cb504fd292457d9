namespace Sideline;

/// <summary>Moves objects that hardly anybody looks at, such as the bones of a body: only when somebody does.</summary>
internal interface IPoser
{
    /// <summary>Brings the objects to where they belong now; cheap when they are there already.</summary>
    void Pose();
}
