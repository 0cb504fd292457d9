using System.Globalization;
using Sideline;
using Tables;

namespace Zanra;

/// <content>Movement packets name a clip by its number.</content>
public sealed partial class GameManager
{
    private const string TableFolder = "assets/zanragame/res/tables/";

    /// <summary>The clips by their numbers, in the order of the table. There is always one for 0.</summary>
    public readonly OrderedDictionary<uint, AnimationData> AnimDataList = [];

    /// <summary>The number that a text names, or 0.</summary>
    public static uint stringTouint(string text)
        => uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out uint number) ? number : 0;

    /// <summary>Reads the table up to its first empty line. The first clip of a number counts.</summary>
    public void ParseAnimationClipID(CsvReader reader)
    {
        AnimDataList.Clear();
        reader.Read();
        while (reader.Read() && reader.Count > 0 && !reader[0].IsEmpty)
        {
            uint id = stringTouint(reader[0].ToString());
            AnimDataList.TryAdd(id, new(reader.Count > 1 ? reader[1].ToString() : null, id));
        }

        AnimDataList.TryAdd(0, new(null, 0));
    }

    public AnimationData GetAnimationDataByID(uint id)
        => AnimDataList.TryGetValue(id, out AnimationData? data) ? data : AnimDataList[0];

    public AnimationData GetAnimationDataByString(string name)
    {
        foreach ((uint id, AnimationData data) in AnimDataList)
        {
            if (id != 0 && data.m_StrClipName == name)
            {
                return data;
            }
        }

        return AnimDataList[0];
    }

    private void LoadAnimationClipIDs()
    {
        TextAsset? table = AssetBundleLoader.LoadTextAsset(TableFolder, "characteranimationclips.csv");
        if (table is null)
        {
            Log.Error("The table of clip numbers is missing: characters elsewhere cannot tell what this one plays.");
        }

        ParseAnimationClipID(new CsvReader(table?.Text ?? ""));
    }
}
