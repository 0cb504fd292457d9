using Sideline;

namespace Zanra;

/// <summary>The user's mentors, each lit while he is at work.</summary>
public partial class UIMentorActivation : Component
{
    public const string uiTooltipPath = "assets/zanralobby/res2/prefabs/UiToolTip.prefab";

    /// <summary>The first element, which the others are copied from.</summary>
    public UIMentorElement mentorElement = null!;

    /// <summary>Names the key for the tips, once there is a mentor.</summary>
    public SceneObject? keyHint;

    public UiToolTip? uiTooltip;

    /// <summary>The elements by the ids of their mentors.</summary>
    public Dictionary<int, UIMentorElement>? dictionary;

    /// <summary>Answers whether any mentor is shown.</summary>
    public bool Initialize(List<MentorBase> mentors, bool isHomeTeam)
    {
        uiTooltip = AssetBundleLoader.LoadPrefab(uiTooltipPath)?.Copy(Object.Parent).Get<UiToolTip>();
        uiTooltip?.OnClose();
        mentorElement.Object.Active = false;
        if (GameManager.Current.m_bMyObserverMode)
        {
            return false;
        }

        UIMentorElement[] elements =
        [
            mentorElement,
            .. Enumerable.Range(1, Define.MENTOR_MAX - 1).Select(_ => mentorElement.CopyUnder(Object)),
        ];
        dictionary = [];
        foreach ((MentorBase mentor, UIMentorElement element) in mentors.Zip(elements))
        {
            if (MentorTable.Find_rune_id(mentor.id) is { } row)
            {
                string name = Localization.Localize(row.name_string);
                element.nameText?.Text = name;
                element.Initialize(AssetBundleLoader.LoadSprite(row.img_path), isHomeTeam);
                element.Initialize(uiTooltip, name, Localization.Localize(row.desc_string));
                element.Object.Active = true;
                dictionary[mentor.id] = element;
            }
        }

        keyHint?.Active = dictionary.Count > 0;
        return dictionary.Count > 0;
    }

    public void SetActive(int id, bool value) => dictionary?.GetValueOrDefault(id)?.SetActive(value);

    /// <summary>A key can't point at one mentor, so its tip explains them all.</summary>
    public void ShowAllTips(bool isShown)
    {
        if (isShown && dictionary is { Count: > 0 })
        {
            string tips = string.Join('\n', dictionary.Values.Select(each => $"[brick]{each.title}[/] {each.content}"));
            uiTooltip?.ShowToolTip("", tips, PlaceRect.Of(dictionary.Values.First().toolTipRectTransform ?? Object));
        }
        else
        {
            uiTooltip.OrNull()?.OnClose();
        }
    }
}
