namespace Sideline.Trees;

/// <summary>
/// Children one after the other for as long as they end alike: a sequence goes on while they succeed, a selector while
/// they fail.
/// </summary>
internal sealed class Series(Node[] children, Status goesOnAt) : Node
{
    private int _at;

    public override Status Tick(Agent agent)
    {
        Status status = goesOnAt;
        while (_at < children.Length && (status = children[_at].Tick(agent)) == goesOnAt)
        {
            _at++;
        }

        if (status != Status.Running)
        {
            _at = 0;
        }

        return status;
    }

    public override void Reset()
    {
        _at = 0;
        foreach (Node child in children)
        {
            child.Reset();
        }
    }
}
