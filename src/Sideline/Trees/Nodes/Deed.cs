namespace Sideline.Trees;

/// <summary>A leaf: a call or an assignment, made again in every tick for as long as it answers that it runs.</summary>
internal sealed class Deed(Formula<Status> formula) : Node
{
    public override Status Tick(Agent agent) => formula.Of(agent);
}
