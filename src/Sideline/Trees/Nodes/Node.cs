namespace Sideline.Trees;

/// <summary>
/// One step of one agent's tree. A node that runs is ticked until it ends: nothing interrupts it, so that whatever it
/// has begun it can also finish.
/// </summary>
internal abstract class Node
{
    public abstract Status Tick(Agent agent);

    /// <summary>Forgets that the node was running.</summary>
    public virtual void Reset()
    {
    }
}
