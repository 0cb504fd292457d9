/// <summary>Reads once on which bones the effects of characters outside a match hang.</summary>
public sealed class KoOutModleLoader
{
    private const string Table = "assets/zanrashare/res/tables/CharacterOutEffect.csv";

    public KoOutModleLoader()
    {
        // The table is static and shared, so a further loader reads nothing once it has rows.
        if (PublicDataManager.modleeffects.Count == 0)
        {
            AssetBundleLoader.LoadTextAsset("text", Table, Read);
        }
    }

    private static void Read(IReadOnlyList<Sideline.TextAsset> texts)
    {
        foreach (LobbyRow row in LobbyTable.Rows(Table, texts.FirstOrDefault()?.Text ?? "", titleRows: 1))
        {
            // The first column is the effect's name, under which KoOutModle looks up the bone. If
            // a name occurs twice, the later row wins.
            PublicDataManager.modleeffects[row.Text(0).Trim()] = new() { bone = row.Text(1).Trim(), model_id = 1 };
        }
    }
}
