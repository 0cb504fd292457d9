using System.Globalization;
using System.Numerics;
using Sideline;

namespace Ko;

/// <summary>Shows the text of a key in the label on its object, and moves the label as its language needs.</summary>
public sealed class LocalizedText : Component
{
    public Language EditorLanguage = Language.ENG;
    public List<OffsetStruct> offsetList = [];

    private string _stringID = "";
    private Label? targetText;
    private object?[]? _args;

    /// <summary>The key that is shown. For one that does not exist the label keeps what it says.</summary>
    [Names(NameKind.TextKey)]
    public string stringID
    {
        get => _stringID;
        set
        {
            _stringID = value;
            TextChangeByLocalization();
        }
    }

    public string? text => GetTranslateText(stringID);

    /// <summary>The text of a key in the current language; the key itself when there is none.</summary>
    public static string? GetTranslateText(string? key) => LocalizationManager.GetStringByID(key);

    /// <summary>Fills the places {0}, {1} and so on.</summary>
    public void SetArgs(params object?[]? args)
    {
        _args = args;
        TextChangeByLocalization();
    }

    /// <summary>Shows words as they are.</summary>
    public void setText(string words) => targetText?.Text = words;

    public void TextChangeByLocalization()
    {
        if (targetText is not null && !string.IsNullOrEmpty(stringID) && text is { } found && found != stringID)
        {
            found = found.Replace("\\n", "", StringComparison.Ordinal);
            targetText.Text = _args is null ? found : string.Format(CultureInfo.InvariantCulture, found, _args);
        }
    }

    protected override void OnCreated()
    {
        targetText = Get<Label>();
        Initialize();
        TextChangeByLocalization();
    }

    private void Initialize()
    {
        if (offsetList.Find(each => each.language == LocalUserData.language) is { } offset && Get<Place>() is not null)
        {
            PlaceRect rectangle = PlaceRect.Of(Object);
            rectangle.AnchoredPosition += offset.anchoredPosition3D.AsVector2();
            rectangle.Size += offset.sizeDelta;
        }
    }

    /// <summary>How far the label moves and grows in one language.</summary>
    [TemplateRecord]
    public sealed class OffsetStruct
    {
        public Language language;
        public Vector3 anchoredPosition3D;
        public Vector2 sizeDelta;
    }
}
