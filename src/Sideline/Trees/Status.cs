namespace Sideline.Trees;

/// <summary>How a node of a behaviour tree stands after a tick.</summary>
public enum Status
{
    /// <summary>Nothing was ticked: the agent rests or has no tree.</summary>
    Invalid = 0,

    /// <summary>The node has done its work.</summary>
    Success = 1,

    /// <summary>The node cannot do its work.</summary>
    Failure = 2,

    /// <summary>The node wants the next tick too.</summary>
    Running = 3,
}
