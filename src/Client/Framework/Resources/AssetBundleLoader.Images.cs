using Sideline;

/// <content>Images: alone in a bundle, or with all others of their folder, and in the player's language.</content>
public static partial class AssetBundleLoader
{
    /// <summary>The finish at a path, or none.</summary>
    public static Material? LoadMaterial(string assetPath) => LoadAsset<Material>(assetPath);

    /// <summary>The image at a path, or none.</summary>
    public static Drawing? LoadSprite(string assetPath)
    {
        string path = Localize(assetPath);
        string home = CheckSpriteAtlas(path) ? AtlasOf(path).ToLowerInvariant() : path.ToLowerInvariant();
        if (LoadAllAsset<Drawing>(home) is not { } images)
        {
            Log.Error($"no asset bundle named [{home}]");
            return null;
        }

        Drawing? found = Find(images, path);
        if (found is null)
        {
            Log.Error("cannot load sprite at path:" + path);
        }

        return found;
    }

    /// <inheritdoc cref="LoadSprite(string)"/>
    public static Drawing? LoadSprite(string assetPath, bool dummy) => LoadSprite(assetPath);

    /// <summary>Hands over the images in the bundle at a path.</summary>
    public static void LoadSprite(string assetPath, Action<List<Drawing>>? action)
        => Manager?.LoadSprite(Localize(assetPath), action);

    /// <summary>
    /// Shows the image at a path once it is there, unless another was wanted since. Until then, and when there is none,
    /// the old one stays.
    /// </summary>
    public static void LoadSprite(string assetPath, DrawingView? image)
    {
        if (image == null)
        {
            return;
        }

        string path = Localize(assetPath);
        bool isAtlas = CheckSpriteAtlas(path);
        image.Awaited = path;
        Manager?.LoadSprite(isAtlas ? AtlasOf(path) : path, images =>
        {
            if (image == null || image.Awaited != path)
            {
                return;
            }

            if (images.Count == 0)
            {
                Log.Error((isAtlas ? "sprite atlas loaded is empty : " : "single sprite loaded is null : ") + path);
                return;
            }

            image.Drawing = isAtlas ? Find(images, path) ?? image.Drawing : images[0];
        });
    }

    /// <summary>The picture at a path, or none.</summary>
    public static Picture? LoadTexture(string assetPath)
    {
        string path = Localize(assetPath);
        string home = CheckSpriteAtlas(path) ? AtlasOf(path).ToLowerInvariant() : path.ToLowerInvariant();
        string name = NameOf(path);
        string? asset = Manager?.PathsIn(home).FirstOrDefault(each => NameOf(each) == name);
        Picture? found = asset is null ? null : LoadAsset<Picture>(home, asset);
        if (found is null)
        {
            Log.Error($"cannot load texture at path:{path}, atlas_path:{home}, name:{name}");
        }

        return found;
    }

    private static string Localize(string path) => LocalizationImageManager.Instance.LocalizationImage(path)!;

    private static string AtlasOf(string path) => path[..Math.Max(path.LastIndexOf('/'), 0)] + ".prefab";

    private static string NameOf(string path)
    {
        string file = path[(path.LastIndexOf('/') + 1)..];
        int dot = file.IndexOf('.');
        return (dot < 0 ? file : file[..dot]).ToLowerInvariant();
    }

    private static Drawing? Find(List<Drawing> images, string path)
    {
        string name = NameOf(path);
        return images.Find(image => image.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
    }
}
