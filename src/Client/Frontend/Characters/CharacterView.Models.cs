using Quorra;
using Sideline;

/// <content>Models that scripts keep for the next time. The one that stands in the lobby is kept longest.</content>
public partial class CharacterView
{
    public const int maxCachedNum = 6;

    private static readonly List<CachedModel> cachedModels = [];

    /// <summary>The kept model of a template, or none.</summary>
    public static SceneObject? FetchCachedModel(string path)
    {
        int place = cachedModels.FindIndex(model => model.path == path);
        if (place < 0)
        {
            return null;
        }

        CachedModel found = cachedModels[place];
        cachedModels.RemoveAt(place);
        cachedModels.Add(found);
        return found.item;
    }

    public static bool CheckCachedModel(string path) => cachedModels.Exists(model => model.path == path);

    /// <summary>Keeps a model, in place of another if there are many.</summary>
    public static void PushCachedModelQueue(string path, SceneObject go, int characterID)
    {
        if (cachedModels.Count >= maxCachedNum)
        {
            PopCachedModelQueue();
        }

        cachedModels.Add(new(path, go, characterID));
    }

    /// <summary>Ends the model that was not asked for for the longest time.</summary>
    public static void PopCachedModelQueue()
    {
        if (cachedModels.Count > 0)
        {
            int shown = UsersDataManager.instance.ShowLobbyCharacterID;
            int place = Math.Max(0, cachedModels.FindIndex(model => model.characterID != shown));
            cachedModels[place].item.OrNull()?.Destroy();
            cachedModels.RemoveAt(place);
        }
    }

    public static void ClearCachedModelQueue()
    {
        while (cachedModels.Count > 0)
        {
            PopCachedModelQueue();
        }
    }

    public readonly record struct CachedModel(string path, SceneObject item, int characterID);
}
