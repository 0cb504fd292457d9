using Sideline;

/// <content>What he wears beside his look.</content>
public partial class CharacterView
{
    private static readonly Dictionary<int, AccessoryItem> s_worn = [];

    /// <summary>Puts an ornament on him, or takes it off.</summary>
    public void WearAccessory(int characterID, int accessoryID)
    {
        if (characterObj is not { } wearer)
        {
            Log.Error("An ornament needs a character who wears it.");
        }
        else if (s_worn.Remove(accessoryID, out AccessoryItem? worn))
        {
            worn.Object.Destroy();
        }
        else if (AccessoryItem.PutOn(wearer, accessoryID, characterID) is { } ornament)
        {
            s_worn.Add(accessoryID, ornament);
        }
    }
}
