/*
 * AIGoal passes a player's transform and its goalName as the key when it is entered and left; the
 * static methods go through Instance to the ComponentDebugText beside that player. OnCreated sets
 * Instance, and until then the calls do nothing.
 */
using Sideline;

namespace Zanra;

/// <summary>
/// Writes beside each goal-driven player what he is about. Without this overlay in the scene nothing happens.
/// </summary>
public sealed class DebugAI : Component
{
    public static DebugAI? Instance;

    public Template? componentDebugTextPrefab;

    public static void Text(Transform component, string key)
    {
        if (Instance != null && Instance.Object.ActiveInScene)
        {
            Instance.GetComponentDebugText(component)?.Value(key, "");
        }
    }

    /// <summary>
    /// Unlike Text, this does not ask whether the overlay is active, so a goal left while it is
    /// hidden still takes its entry away.
    /// </summary>
    public static void RemoveText(Transform component, string key)
        => Instance.OrNull()?.GetComponentDebugText(component)?.Remove(key);

    public static void ClearText(Transform component) => Instance.OrNull()?.GetComponentDebugText(component)?.Clear();

    public void OnDebugButton() => Object.Active = !Object.ActiveInScene;

    protected override void OnCreated() => Instance = this;

    private ComponentDebugText? GetComponentDebugText(Transform component)
        => ComponentDebugText.Beside(component, Object, componentDebugTextPrefab);
}
