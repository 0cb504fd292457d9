using Sideline;

/// <summary>The pages of the user agreement.</summary>
public sealed class UserProData
{
    private const string Folder = "assets/zanralobby/text/text";

    /// <summary>The whole text; none until it is loaded.</summary>
    public string? sbr;

    /// <summary>The pages, which "$" divides in the text.</summary>
    public string[] infos = [];

    public static UserProData instance { get; } = new();

    /// <summary>Reads the text in the player's language.</summary>
    public void Load()
    {
        string name = Ko.LocalUserData.language == Ko.Language.CHN ? "protocol_chn_txt" : "protocol_default_txt";
        AssetBundleLoader.LoadTextAsset(Folder, $"{Folder}/{name}.txt", ParseData);
    }

    /// <summary>Takes the first of some texts, if there is one.</summary>
    public void ParseData(List<TextAsset> assets)
    {
        if (assets is [{ } first, ..])
        {
            sbr = first.Text;
            infos = sbr.Split('$');
        }
    }
}
