namespace Sideline.Trees;

/// <summary>
/// Children side by side: each gets every tick and begins again when it has ended. All stand still while the test
/// fails.
/// </summary>
internal sealed class Lanes(Node[] lanes, Formula<bool>? test) : Node
{
    public override Status Tick(Agent agent)
    {
        if (test?.Of(agent) == false)
        {
            return Status.Failure;
        }

        bool anyRuns = false;
        foreach (Node lane in lanes)
        {
            anyRuns |= lane.Tick(agent) == Status.Running;
        }

        return anyRuns ? Status.Running : Status.Success;
    }

    public override void Reset()
    {
        foreach (Node lane in lanes)
        {
            lane.Reset();
        }
    }
}
