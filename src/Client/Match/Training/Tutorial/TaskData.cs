using Sideline;

namespace Zanra;

/// <summary>One thing to do in a step of the tutorial.</summary>
[TemplateRecord]
public sealed class TaskData
{
    public string goalName = "";
    public int currentCount;

    /// <summary>So many successes complete it.</summary>
    public int conditionCount;

    public bool isComplete;

    public void Reset() => (currentCount, isComplete) = (0, false);
}
