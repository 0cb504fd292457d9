namespace Sideline;

/// <summary>A component of a trigger's object that is told which bodies pass through it.</summary>
public interface ITriggerListener
{
    /// <summary>In the frame in which a body comes in.</summary>
    void OnTriggerEntered(Collider other)
    {
    }

    /// <summary>Every further frame in which it is inside.</summary>
    void OnTriggerStayed(Collider other)
    {
    }

    /// <summary>In the first frame in which it isn't.</summary>
    void OnTriggerLeft(Collider other)
    {
    }
}
