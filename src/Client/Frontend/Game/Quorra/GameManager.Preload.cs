/*
 * Fills the shared dictionaries of PublicDataManager with the lobby's text and table assets, and
 * then has the data managers load. LoadLocalData leads to LoadPreText, which fetches each bundle
 * through Remember and runs that bundle's loaders only if it held something. KeepLobbyFiles stops
 * after the fetching. DataClear empties several of those managers and the quest context, but does
 * not itself touch the two dictionaries.
 */
using System.Globalization;
using Ko;
using Sideline;

namespace Quorra;

/// <content>The lobby's texts and tables, and what is made of them.</content>
public sealed partial class GameManager
{
    private const string TextBundle = "assets/zanralobby/text/text";
    private const string TableBundle = "assets/zanralobby/text/tables";

    /// <summary>Loads the lobby's texts and tables into memory.</summary>
    public void LoadLocalData() => LoadPreText();

    /// <summary>Loads the lobby's texts and tables into memory, and what is read from them.</summary>
    public void LoadPreText()
    {
        if (Remember(TextBundle, PublicDataManager.LocalTextData))
        {
            UserProData.instance.Load();
            ExpDataManager.instance.LoadData();
            RewardInfoManager.instance.LoadRewardBoxData();
            DivisionDataManager.instance.LoadDivisionData();
            KoFirstSelectGuide.LoadGuideRewardData();
            LocalPushManager.Init();
        }

        // Judged apart from the texts, so an empty text bundle does not keep the tables from
        // loading.
        if (Remember(TableBundle, PublicDataManager.LocalTableData))
        {
            CharacterDataManager.instance.LoadData();
            KoBackpackLocalData.LoadData();
            HeroDataManager.instance.Load();
            ZanraGameStoryDataLoader.LoadStoryMapData();
            KoGamePlayerAccessoryLocalData.LoadData();
            PlayerAttributeDataMgr.instance.LoadPlayerAttribute();
            CSVReadManager.instance.LoadData();
            UserHeadFrameDataManager.LoadHeadFrameData();
        }

        _ = new KoOutModleLoader();
        LocalizationManager.BuildLanguageTableData();
        // Cleared first, since AddRange would list the IDs twice after a second load. Only assets
        // whose whole name parses as an integer count: "12" is taken, "12a" is not.
        PublicDataManager.AllEmojiIDs.Clear();
        AssetBundleLoader.LoadTextAssetAll(TextBundle, texts => PublicDataManager.AllEmojiIDs.AddRange(texts
            .Where(text => int.TryParse(text.Name, NumberStyles.Integer, CultureInfo.InvariantCulture, out _))
            .Select(text => text.Name.ToLowerInvariant())));
    }

    /// <summary>Forgets what was read for the lobby.</summary>
    public void DataClear()
    {
        CharacterDataManager.instance.ClearAll();
        ExpDataManager.instance.ClearAll();
        RewardInfoManager.instance.ClearAll();
        HeroDataManager.instance.ClearAll();
        KoBackpackLocalData.ClearAll();
        DivisionDataManager.instance.ClearAll();
        KoFirstSelectGuide.ClearAll();
        ZanraGameQuestContext.Clear();
    }

    /// <summary>Loads the lobby's texts and tables into memory, and reads none of them.</summary>
    internal static void KeepLobbyFiles()
    {
        Remember(TextBundle, PublicDataManager.LocalTextData);
        Remember(TableBundle, PublicDataManager.LocalTableData);
    }

    /// <summary>
    /// Tells whether the bundle held any text. The answer is set inside the callback, so it is
    /// right only when the loader calls back before it returns.
    /// </summary>
    private static bool Remember(string bundle, Dictionary<string, TextAsset?> into)
    {
        bool hasAny = false;
        AssetBundleLoader.LoadTextAssetAll(bundle, texts =>
        {
            hasAny = texts.Count > 0;
            foreach (TextAsset text in texts)
            {
                // An assignment and not Add: a name that is there already, from an earlier load or
                // differing only in case, is replaced instead of throwing.
                into[text.Name.ToLowerInvariant()] = text;
            }
        });
        return hasAny;
    }
}
