using Sideline;

namespace Zanra;

/// <summary>
/// Brings the developers' tools into a match. It lies in every match's interface, but wakes only where they are wanted:
/// a player's match has none of them.
/// </summary>
public sealed class DeveloperTools : Component
{
    private const string Tools = "Assets/Game/Developer/Tools.template";

    protected override void OnCreated()
    {
        SceneObject tools = AssetBundleLoader.LoadPrefab(Tools)!.Copy(Object);

        // They have woken, and take their readings while they are closed.
        foreach (SceneObject panel in tools.Find("Panels")!.Children)
        {
            panel.Active = false;
        }
    }
}
