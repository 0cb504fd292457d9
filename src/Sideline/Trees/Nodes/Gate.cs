namespace Sideline.Trees;

/// <summary>A body that begins only when a test allows it. The test is not asked again while the body runs.</summary>
internal sealed class Gate(Func<Agent, bool> opens, Node body) : Node
{
    private bool _isOpen;

    public override Status Tick(Agent agent)
    {
        if (!_isOpen && !opens(agent))
        {
            return Status.Failure;
        }

        Status status = body.Tick(agent);
        _isOpen = status == Status.Running;
        return status;
    }

    public override void Reset()
    {
        _isOpen = false;
        body.Reset();
    }
}
