using System.Numerics;
using Sideline;

namespace Quorra;

/// <summary>Makes panels for scripts.</summary>
public sealed class PanelManager : Manager
{
    private const string HomeTag = "GuiCamera";

    private SceneObject? parent;

    /// <summary>What panels are put under.</summary>
    public Transform? Parent
    {
        get
        {
            if (parent == null)
            {
                parent = Scene.FindTagged(HomeTag);
            }

            return parent.OrNull()?.Transform;
        }
    }

    /// <summary>Makes the panel of a name, and hands it to a script once it stands.</summary>
    /// <param name="name">Its name without the ending "Panel".</param>
    /// <param name="func">The function of the script, or none.</param>
    /// <param name="isRoot">Whether it stays at the root of the scene.</param>
    /// <param name="hasBehaviour">Whether it brings a behaviour of its own.</param>
    public void CreatePanel(string name, LuaFunction? func, bool isRoot, bool hasBehaviour)
    {
        string assetName = name + "Panel";
        ResManager?.LoadPrefab(assetName, templates =>
        {
            if (templates.Count == 0)
            {
                return;
            }

            SceneObject panel = templates[0].Copy(isRoot ? null : Parent?.Object);
            panel.Name = assetName;
            if (!isRoot)
            {
                panel.Layer = default;
                panel.Transform.LocalScale = Vector3.One;
                panel.Transform.LocalPosition = Vector3.Zero;
            }

            if (!hasBehaviour)
            {
                panel.Add<LuaBehaviour>();
            }

            func?.Call(panel);
            Log.Warning($"CreatePanel::>> {name} {templates[0].Name}");
        });
    }
}
