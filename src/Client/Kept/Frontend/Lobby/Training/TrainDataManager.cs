using Newtonsoft.Json.Linq;

/// <summary>What characters can train, for the scripts. Until its file has been read it finds nothing.</summary>
public sealed class TrainDataManager
{
    private static TrainDataManager? instance_;

    public List<TrainData> trainList = [];
    public List<TrainLevelData> trainLevelList = [];
    public List<AttributeData> attributeList = [];
    public List<AddRateData> trainAddRateList = [];

    public static TrainDataManager instance
    {
        get
        {
            if (instance_ is null)
            {
                instance_ = new();
                LobbyTable.LoadText("ch_train.txt", instance_.Read);
            }

            return instance_;
        }
    }

    /// <summary>Empty for a rating that does not exist.</summary>
    public string GetAttributeName(int id) => attributeList.Find(rating => rating.id == id)?.name ?? "";

    /// <summary>How fast so many characters train who stay for it; 0 for a number that is not listed.</summary>
    public float GetStayTrainRateValue(int num) => trainAddRateList.Find(rate => rate.num == num)?.rate ?? 0;

    public TrainLevelData? GetTrainLeveleDataByLevel(int level) => trainLevelList.Find(each => each.level == level);

    public TrainData? GetTrainDataByID(int id) => trainList.Find(training => training.id == id);

    private void Read(string text)
    {
        JToken all = JsonUtil.Parse(text);
        attributeList = Rows<AttributeData>("attrs");
        trainList = Rows<TrainData>("projects");
        trainLevelList = Rows<TrainLevelData>("upgrade");
        trainAddRateList = Rows<AddRateData>("stay_train_add_rate");

        List<T> Rows<T>(string key) => [.. all.Items(key).Select(row => row.ToObject<T>()).OfType<T>()];
    }
}
