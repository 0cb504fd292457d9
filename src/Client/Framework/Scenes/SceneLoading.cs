using System.Collections;
using System.Globalization;
using Sideline;

/// <summary>What the player sees while one scene takes the place of another.</summary>
public partial class SceneLoading : View
{
    private const int Tips = 30;
    private const string FillImage = "Assets/ZanraLobby/Res/Images/Common/Button/yellow_gauge_bigRect_00.png";
    private const string FrameImage = "Assets/ZanraLobby/Res/Images/Common/Frame/gauge_bigFrame_00.png";

    public Slider? loadProgress;

    /// <summary>The percentage.</summary>
    public Label? textProgress;

    /// <summary>Holds what is seen with a progress bar.</summary>
    public SceneObject? progressRoot;

    /// <summary>Darkens everything.</summary>
    public Shade? imageFadeInOut;

    /// <summary>Holds the picture that is seen without a progress bar.</summary>
    public SceneObject? gameLoadImg;

    /// <summary>Says that something is loading, with moving dots.</summary>
    public Label? tipLabel;

    public Label? txt_SliderLoadWord;
    public Label? txt_LoadWord;

    /// <summary>One of two groups of pictures for the coming match.</summary>
    public SceneObject? obj_Character;

    /// <summary>The second group of pictures for the coming match.</summary>
    public SceneObject? obj_Heizi;

    public DrawingView? img_Heizi_C;
    public DrawingView? img_Heizi_B;
    public DrawingView? img_bg;
    public DrawingView? img_InfoBg;

    private LoadingType loadingType;
    private int _id;

    public enum LoadingType
    {
        None = 0,
        ProgressBar = 1,
        FadeInOut = 2,
    }

    /// <summary>Chooses what is seen.</summary>
    public void SetLoadingType(LoadingType type)
    {
        loadingType = type;
        Apply();
    }

    /// <summary>Shows how far the loading is, from 0 to 1.</summary>
    public void SetProgress(float progress)
    {
        if (loadingType == LoadingType.FadeInOut)
        {
            imageFadeInOut.OrNull()?.Alpha = progress;
        }
        else if (loadingType == LoadingType.ProgressBar)
        {
            loadProgress.OrNull()?.Value = progress;
            textProgress.OrNull()?.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(progress * 100)}%");
        }
    }

    /// <summary>Hides every kind of view.</summary>
    public void HideAll()
    {
        progressRoot.OrNull()?.Active = false;
        imageFadeInOut.OrNull()?.Object.Active = false;
        gameLoadImg.OrNull()?.Active = false;
    }

    /// <summary>Shows the pictures of the coming match.</summary>
    public void SetLoadImage() => LoadCharacterLaoding(0);

    /// <summary>Shows a tip.</summary>
    public void SetLoadWords()
    {
        string tip = Localization.Localize($"MATCHRESULTTIP{_id}");
        txt_SliderLoadWord.OrNull()?.Text = tip;
        txt_LoadWord.OrNull()?.Text = tip;
    }

    /// <summary>Nothing: every label has the face of its style.</summary>
    public void SetText()
    {
    }

    /// <summary>Shows the pictures that the lobby chose for the coming match.</summary>
    public void LoadCharacterLaoding(int id)
    {
        Show(img_bg, ZanraLobby2Game.Instance.IngameLoading_Path);
        Show(img_InfoBg, ZanraLobby2Game.Instance.IngameLoading_Path2);
    }

    /// <summary>Shows the first group of pictures.</summary>
    public void LoadCharacter(int modelId)
    {
        obj_Heizi.OrNull()?.Active = false;
        obj_Character.OrNull()?.Active = true;
        LoadCharacterLaoding(modelId);
    }

    /// <inheritdoc cref="SetLoadImage"/>
    public void RandomLoad() => LoadCharacterLaoding(0);

    /// <summary>Shows the second group of pictures.</summary>
    public void LoadHeizi()
    {
        obj_Character.OrNull()?.Active = false;
        obj_Heizi.OrNull()?.Active = true;
        Show(img_Heizi_C, ZanraLobby2Game.Instance.IngameLoading_Path);
        Show(img_Heizi_B, ZanraLobby2Game.Instance.IngameLoading_Path2);
    }

    /// <summary>The beginning of a text, with three dots where something is missing.</summary>
    public static string CutStringByLength(string? text, int length)
        => string.IsNullOrEmpty(text) ? "" : text.Length <= length ? text : text[..length] + "...";

    /// <summary>A routine that moves the dots.</summary>
    public IEnumerator OnShowEffect()
    {
        const string Words = "加载中";
        Wait second = Wait.Seconds(1);
        for (int dots = 1; tipLabel != null; dots = (dots + 1) % 4)
        {
            tipLabel.Text = Words + new string('.', dots);
            yield return second;
        }
    }

    /// <summary>Nothing: pictures go with their groups.</summary>
    public void HideAllSpriteBG()
    {
    }

    /// <inheritdoc/>
    protected override void OnEnabled()
    {
        if (loadProgress != null)
        {
            Show(loadProgress.Get<DrawingView>(), FrameImage);
            Show(loadProgress.Find("FillArea/Fill")?.Get<DrawingView>(), FillImage);
        }

        _id = Chance.Show.Range(0, Tips);
        Apply();
    }

    private static void Show(DrawingView? image, string path)
    {
        image.OrNull()?.Object.Active = path.Length > 0;
        if (image != null && path.Length > 0)
        {
            image.Drawing = AssetBundleLoader.LoadSprite(path);
        }
    }

    private void Apply()
    {
        if (!Enum.IsDefined(loadingType))
        {
            return;
        }

        HideAll();
        switch (loadingType)
        {
            case LoadingType.FadeInOut:
                imageFadeInOut.OrNull()?.Object.Active = true;
                break;
            case LoadingType.ProgressBar:
                progressRoot.OrNull()?.Active = true;
                SetLoadImage();
                SetLoadWords();
                break;
            default:
                gameLoadImg.OrNull()?.Active = true;
                break;
        }
    }
}
