namespace Sideline.Trees;

/// <summary>
/// A body again and again, at most one round a tick, until a test fails or the time is up; both are asked between
/// rounds. A round that fails ends the loop as a failure. Without a body it is a wait.
/// </summary>
internal sealed class Loop(Formula<bool>? test, Formula<float>? seconds, Node body) : Node
{
    private double? _end;
    private bool _isInRound;

    public override Status Tick(Agent agent)
    {
        _end ??= Time.Now + (seconds?.Of(agent) ?? double.PositiveInfinity);
        if (!_isInRound && (Time.Now >= _end || test?.Of(agent) == false))
        {
            _end = null;
            return Status.Success;
        }

        Status status = body.Tick(agent);
        _isInRound = status == Status.Running;
        if (status == Status.Failure)
        {
            _end = null;
            return status;
        }

        return Status.Running;
    }

    public override void Reset()
    {
        _end = null;
        _isInRound = false;
        body.Reset();
    }
}
