using System.Numerics;
using Sideline;

/// <summary>Carries the baked light of a group of scenery, and lets it fall on the group while it is enabled.</summary>
public sealed class EnvRenderController : Component
{
    /// <summary>A scene's list of this many light maps is shared with others, and not begun anew.</summary>
    private const int SharedSlots = 8;

    private const int FreshSlots = 4;

    /// <summary>What the group hangs below; none for this object.</summary>
    public Transform[] roots = [];

    public Picture?[]? lightMap;
    public Scenery[] renderers = [];

    /// <summary>One for each of the renderers.</summary>
    public LightMapParams[] renderer_lightmap_params = [];

    private static Drawables Shown => Sideline.Engine.Current.Drawables;

    /// <summary>Fills an object's controller from the scene as it is lit now.</summary>
    public static void AutoSetting(SceneObject group)
    {
        EnvRenderController controller = group.Get<EnvRenderController>() ?? group.Add<EnvRenderController>();
        GrabSceneSettings(controller);
        BuildRenderersList(controller);
    }

    public static void GrabSceneSettings(EnvRenderController controller)
    {
        if (Shown.LightMaps.Count > 0)
        {
            controller.lightMap = [.. Shown.LightMaps];
        }
    }

    public static void BuildRenderersList(EnvRenderController controller)
    {
        Transform[] tops = controller.roots.Length > 0 ? controller.roots : [controller.Transform];
        controller.renderers =
            [.. tops.SelectMany(GetAllChildren).Select(each => each.Get<Scenery>()).OfType<Scenery>()];
        controller.renderer_lightmap_params =
        [
            .. controller.renderers.Select(
                each => new LightMapParams { index = each.LightMap, param = each.LightMapPlace }),
        ];
    }

    /// <summary>Everything below an object, level by level.</summary>
    public static Transform[] GetAllChildren(Transform root)
    {
        List<SceneObject> found = [.. root.Object.Children];
        for (int i = 0; i < found.Count; i++)
        {
            found.AddRange(found[i].Children);
        }

        return [.. found.Select(each => each.Transform)];
    }

    public void SetLightMap()
    {
        if (lightMap is null)
        {
            return;
        }

        IEnumerable<Picture?> before = Shown.LightMaps.Count >= SharedSlots
            ? Shown.LightMaps
            : new Picture?[FreshSlots];
        Shown.LightMaps = [.. lightMap, .. before.Skip(lightMap.Length)];
        foreach ((Scenery scenery, LightMapParams place) in renderers.Zip(renderer_lightmap_params))
        {
            if (!scenery.IsDestroyed)
            {
                (scenery.LightMap, scenery.LightMapPlace) = (place.index, place.param);
            }
        }
    }

    protected override void OnEnabled() => SetLightMap();

    protected override void OnDisabled()
    {
        if (lightMap is not null)
        {
            Shown.LightMaps = new Picture?[Shown.LightMaps.Count];
        }
    }

    /// <summary>Which light map falls on a piece of scenery, and its scale (x, y) and offset (z, w) there.</summary>
    [TemplateRecord]
    public struct LightMapParams
    {
        public int index;
        public Vector4 param;
    }
}
