using Ko;
using Sideline;

/// <summary>Gives a label its face, size, style and words for each language.</summary>
public sealed partial class LocalizationProperty : Component
{
    private static readonly int s_languages = Enum.GetValues<Language>().Length;

    /// <summary>The stored looks, one for each language in the order of their numbers.</summary>
    public List<LangPack> langPack = [];

    private List<LangPack?> langPackList = [];
    private GraphBase? graphInfo;
    private GraphBase? currentInfo;
    private Language _lang;
    private GraphType _graphType;

    public enum GraphType
    {
        Text = 0,
        Image = 1,
    }

    /// <summary>The language whose look is current.</summary>
    public Language lang
    {
        get => _lang;
        set
        {
            _lang = value;
            Init();
        }
    }

    /// <summary>What it belongs to.</summary>
    public GraphType graphType
    {
        get => _graphType;
        set
        {
            if (_graphType != value)
            {
                _graphType = value;
                graphInfo = CreateGraph();
                GetDefault();
            }

            Init();
        }
    }

    /// <summary>The label or the image of an object.</summary>
    public static Widget? GetMgByType(SceneObject obj, GraphType type)
        => type == GraphType.Text ? obj.Get<Label>() : obj.Get<DrawingView>();

    /// <summary>The elements of a list as what they are; an element of another kind is an error.</summary>
    public static List<T?> ToList<T>(List<GraphBase?> list)
        where T : GraphBase
        => list.ConvertAll(element => (T?)element);

    /// <summary>Makes the look of the current language ready.</summary>
    public void Init()
    {
        if (langPack.Count > 0)
        {
            langPackList = [.. langPack];
        }

        while (langPackList.Count < s_languages)
        {
            langPackList.Add(new LangPack());
        }

        if (graphInfo is null)
        {
            graphInfo = CreateGraph();
            graphInfo.GetFrom(Graphic);
        }

        LangPack pack = GetCurrentLangPack();
        currentInfo = (_graphType == GraphType.Text ? (GraphBase?)pack.text : pack.image) ?? CreateGraph();
        SaveData();
    }

    /// <summary>Has the label look as the current language wants it.</summary>
    public void ApplyData() => currentInfo?.ApplyTo(Graphic);

    /// <summary>Remembers how the label looks, to go back to it.</summary>
    public void GetDefault()
    {
        graphInfo?.GetFrom(Graphic);
        SaveData();
    }

    /// <summary>Goes back to what <see cref="GetDefault"/> remembered.</summary>
    public void RevertData()
    {
        graphInfo?.ApplyTo(Graphic);
        SaveData();
    }

    /// <summary>Takes the label's look for the current language.</summary>
    public void GetBaseData()
    {
        currentInfo?.GetFrom(Graphic);
        SaveData();
    }

    /// <summary>Stores the current language's look.</summary>
    public void SaveData()
    {
        if (langPackList.Count == 0)
        {
            return;
        }

        LangPack pack = GetCurrentLangPack();
        pack.text = currentInfo as GraphText ?? pack.text;
        pack.image = currentInfo as GraphImage ?? pack.image;
        langPack = [.. langPackList.Select(each => each ?? new LangPack())];
    }

    /// <summary>The looks of the current language.</summary>
    public LangPack GetCurrentLangPack() => langPackList[(int)_lang] ??= new LangPack();

    /// <inheritdoc/>
    protected override void OnCreated()
    {
        _lang = LocalUserData.language;
        Init();
        ApplyData();
    }

    private Widget? Graphic => GetMgByType(Object, _graphType);

    private GraphBase CreateGraph() => _graphType == GraphType.Text ? new GraphText() : new GraphImage();

    /// <summary>The looks of one language.</summary>
    [TemplateRecord]
    public sealed class LangPack
    {
        public GraphText? text;
        public GraphImage? image;
    }
}
