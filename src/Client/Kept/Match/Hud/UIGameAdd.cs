using Sideline;
using Zanra;

/// <summary>Puts the match's interface into a scene, as soon as it is loaded.</summary>
public sealed partial class UIGameAdd : Component
{
    private const string TemplatePath = "Assets/ZanraGame/Res/UIResources/Prefabs/GameUI.prefab";

    /// <summary>Makes the interface out of the template that the lobby or an earlier match has loaded.</summary>
    public void CreateUIGame()
    {
        if (ZanraGame_Main.g_UIGameAsset is Template template)
        {
            template.Copy(Object).Active = true;
        }
    }

    protected override void OnCreated()
    {
        foreach (SceneObject child in Object.Children.ToArray())
        {
            child.Destroy();
        }

        if (ZanraGame_Main.g_UIGameAsset is not null)
        {
            CreateUIGame();
            return;
        }

        AssetBundleLoader.LoadPrefab(TemplatePath, loaded =>
        {
            if (loaded.Count > 0)
            {
                ZanraGame_Main.g_UIGameAsset ??= loaded[0];
            }

            if (!IsDestroyed)
            {
                CreateUIGame();
            }
        });
    }
}
