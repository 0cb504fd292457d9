using Sideline;

/// <summary>The lobby's box for questions and bad news. It is not shown yet: what it would say goes to the log.</summary>
public sealed partial class KoPOPWindowUI
{
    public static KoPOPWindowUI instance { get; } = new();

    /// <summary>Says something. The button calls an operation of the receiver by name, and the action.</summary>
    public void ShowOk(string message, SceneObject? receiver = null, string ok = "", Action? okAction = null) => Log.Warning(message);

    /// <summary>Asks something. Each button calls an operation of the receiver by name, and its action.</summary>
    public void ShowOkCancel(
        string message, SceneObject? receiver = null, string ok = "", string cancel = "", Action? okAction = null, Action? cancelAction = null)
        => Log.Warning(message);
}
