using Quorra;
using Sideline;

/// <content>Images that stand for numbers, and controls that rest.</content>
public static partial class CommonFunc
{
    private const string HeadFrame = "assets/zanralobby/res/images/headframe/frame_{0}.png";
    private const string TitleImage = "assets/zanralobby/res/images/gtitle/gtitle_{0}.png";
    private const string RankIcon = "assets/zanralobby/res/unpackedimages/rank/rank_a_{0}.png";
    private const string RankNumber = "assets/zanralobby/res/unpackedimages/rank/rank_num_a_{0}.png";

    /// <summary>
    /// A finish for what is greyed out. There is none: widgets can do without their colours by themselves.
    /// </summary>
    public static Material? GreyMaterial => null;

    /// <summary>Greys out an object with everything below it, and says whether its button answers.</summary>
    public static void SetGrey(SceneObject element, bool value, bool interactable)
    {
        foreach (Widget widget in element.GetAllInChildren<Widget>(inactiveToo: true))
        {
            SetGreyFun(widget, value);
        }

        if (element.Get<Button>() is { } button)
        {
            button.Interactable = interactable;
        }
    }

    /// <summary>Greys out an object, whose button then rests, or wakes it again.</summary>
    public static void SetGrey(SceneObject element, bool value) => SetGrey(element, value, !value);

    /// <summary>Greys out an object whose button goes on answering.</summary>
    public static void SetGrey(SceneObject element) => SetGrey(element, value: true, interactable: true);

    /// <summary>Greys out one graphic.</summary>
    public static void SetGreyFun(Widget element, bool value) => element.IsGrey = value;

    /// <summary>Shows the frame of a player's head; none for 0.</summary>
    public static void LoadHeadFrame(DrawingView? image, int frame)
    {
        if (image == null)
        {
            return;
        }

        if (frame > 0)
        {
            image.Drawing = AssetBundleLoader.LoadSprite(string.Format(HeadFrame, frame));
        }

        image.Object.Active = frame > 0;
    }

    /// <summary>Shows an honour title, and tells whether there is none.</summary>
    public static void SetUserGTitle(int id, DrawingView? image, Action<bool>? done = null)
    {
        if (image == null)
        {
            return;
        }

        if (id >= 1)
        {
            image.Drawing = AssetBundleLoader.LoadSprite(string.Format(TitleImage, id));
        }

        image.Object.Active = id >= 1;
        done?.Invoke(id < 1);
    }

    /// <summary>Shows a rank of the ladder, with its number where it has one.</summary>
    public static void ChangeLargeRankIcon(DrawingView rankIcon, DrawingView rankNum, DivisionData? division)
    {
        AssetBundleLoader.LoadSprite(string.Format(RankIcon, division is null ? 0 : division.icon + 1), rankIcon);
        rankNum.Enabled = division?.rank_list > 0;
        if (rankNum.Enabled)
        {
            AssetBundleLoader.LoadSprite(string.Format(RankNumber, division!.rank_list), rankNum);
        }
    }

    /// <summary>Has the scripts show the rank of a stage.</summary>
    public static void ChangeLargeRankIcon(DrawingView rankIcon, DrawingView rankNum, int rankStage)
        => LuaScriptMgr.Instance?.CallLuaFunction("GameQualifyCtrl.ChangeLargeRankIcon", rankIcon, rankNum, rankStage);

    /// <summary>Has the scripts show the small icon of a stage.</summary>
    public static void ChangeLittleRankIcon(DrawingView rankIcon, DrawingView rankNum, int rankStage)
        => LuaScriptMgr.Instance?.CallLuaFunction("GameQualifyCtrl.ChangeLittleRankIcon", rankIcon, rankNum, rankStage);

    /// <summary>Nothing: small icons stay as their screens show them.</summary>
    public static void ChangeLittleRankIcon(DrawingView rankIcon, DrawingView rankNum, DivisionData? division)
    {
    }

    /// <summary>Switches to a scene behind a loading view.</summary>
    public static void LoadSceneAsync(
        string scene,
        SceneLoading.LoadingType loadingType,
        UISceneMgr.LoadPre? preAction = null,
        UISceneMgr.Loading? onAction = null,
        UISceneMgr.LoadAfter? afterAction = null)
        => UISceneMgr.instance.LoadSceneAsync(scene, loadingType, onAction, afterAction, preAction);
}
