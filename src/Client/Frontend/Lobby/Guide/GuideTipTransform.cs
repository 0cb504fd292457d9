using System.Numerics;
using Sideline;

#pragma warning disable CS8981 // Scripts know the enumeration by this name.

/// <summary>
/// Leads over the controls of a match, page by page: all but those in one place are dim. Who reads to the end for the
/// first time is given something.
/// </summary>
public sealed class GuideTipTransform : KoWINUIBehaviour
{
    public Button txt_btn = null!;
    public SceneObject txt_tip = null!;

    /// <summary>What is said on each page. The first is none.</summary>
    public SceneObject[] img_guidarr = [];

    public Label txt_step = null!;
    public gametype type;
    public Label txt_shoot = null!;
    public Label txt_pass = null!;
    public Label txt_dribble = null!;
    public Label txt_postup = null!;
    public SceneObject obj_homeball = null!;
    public SceneObject obj_awayball = null!;

    /// <summary>The page that is shown.</summary>
    public int index;

    public SceneObject btn_JumpStep = null!;

    /// <summary>Promises the reward.</summary>
    public SceneObject obj_FirstTipsForReward = null!;

    /// <summary>Which place of the screen each page leaves bright.</summary>
    public List<Guide_tip_mask_base> mask_base_list = [];

    /// <summary>All that is explained.</summary>
    public Place[] controls = [];

    private const int Reward = 1;
    private const float Dim = 0.2f;
    private const float Rim = 15;
    private const string Claim = "领奖";
    private const string Done = "确定";

    public enum gametype
    {
        /// <summary>With the ball.</summary>
        home = 0,

        /// <summary>Without it.</summary>
        away = 1,
    }

    private static bool HasReward
        => GameActivityDataManager.instance.guideRewardReceiveIDList.Contains(Reward);

    private int LastPage => img_guidarr.Length - 1;

    public override void Open()
    {
        base.Open();
        CreateMaskBase();
        ShowPage(1);
        SceneData.LayoutOperation = "2010002";
    }

    public void OnClickIKnow()
    {
        if (index < LastPage)
        {
            ShowPage(index + 1);
            if (ReportOf(index) is { } report)
            {
                SceneData.LayoutOperation = report;
            }
        }
        else if (HasReward)
        {
            KoPOPWindowUI.instance.ShowOk(Localization.Localize("已完成引导"), okCall: OnClickJumpStep);
        }
        else
        {
            GetReward(Reward);
        }
    }

    public void OnClickJumpStep()
    {
        Back();
        SceneData.LayoutOperation = "1001010";
    }

    /// <summary>Wide screens and tablets have their controls at other places.</summary>
    public void CreateMaskBase() => mask_base_list = PublicGameData.IfPad
        ?
        [
            new(1.63f, 1.72f, 0.22f, -1.03f), new(1.63f, 1.72f, -0.91f, -1.18f), new(2.92f, 2.05f, 0.05f, 0.06f),
            new(1.19f, 0.37f, -0.53f, 0.52f), new(3.56f, 2.48f, -2.75f, 0.16f), new(3.56f, 2.48f, -2.75f, 0.16f),
            new(4.34f, 2.88f, -2.81f, 0.18f), new(4.34f, 2.88f, -2.81f, 0.18f), new(4.1f, 2.88f, -2.78f, -0.32f),
            new(4.1f, 2.88f, -2.78f, -0.32f), new(4.29f, 2.88f, -3.48f, -0.48f), new(4.29f, 2.88f, -3.48f, -0.48f),
            new(4.03f, 2.88f, -3.23f, -1.02f), new(4.33f, 2.88f, -2.15f, 0.18f),
        ]
        :
        [
            new(1.63f, 1.72f, 0.22f, -1.03f), new(1.63f, 1.72f, -0.91f, -1.18f), new(3.65f, 2.05f, 0.03f, 0.02f),
            new(1.19f, 0.37f, -0.53f, 0.52f), new(4.6f, 2.48f, -3.75f, 0.16f), new(4.6f, 2.48f, -3.75f, 0.16f),
            new(5.38f, 2.88f, -3.78f, 0.18f), new(5.38f, 2.88f, -3.78f, 0.18f), new(5.38f, 2.88f, -3.96f, -0.4f),
            new(5.38f, 2.88f, -3.96f, -0.4f), new(5.38f, 2.88f, -4.53f, -0.59f), new(5.38f, 2.88f, -4.53f, -0.59f),
            new(5.38f, 2.88f, -4.53f, -1.22f), new(5.38f, 2.88f, -3.06f, 0.18f),
        ];

    /// <summary>
    /// Leaves bright what lies wholly in a place: so many times that goes into the screen, and so many of its sizes it is
    /// away.
    /// </summary>
    public void SetMask(Vector2 tiling, Vector2 offset)
    {
        Canvas.Of(Object)?.LayOut();
        Box screen = Get<Place>()!.Box;
        Vector2 size = new Vector2(screen.W, screen.H) / tiling;
        Vector2 middle = (new Vector2(0.5f) - offset) * size;

        // The place is counted from the bottom. What only just reaches into it belongs to a neighbour.
        Box bright = new Box(
            screen.X + middle.X - (size.X / 2), screen.Bottom - middle.Y - (size.Y / 2), size.X, size.Y).Inset(Rim, Rim);
        foreach (Place control in controls)
        {
            Box box = control.Box;
            control.Opacity = bright.Holds(new(box.X, box.Y)) && bright.Holds(new(box.Right, box.Bottom)) ? 1 : Dim;
        }
    }

    public void SetImagArr(int page)
    {
        for (int i = 0; i < img_guidarr.Length; i++)
        {
            img_guidarr[i].Active = i == page;
        }

        if (img_guidarr[page].Get<Label>() is { } words)
        {
            words.Text = Zanra.UIPlayHelper.NameButtons(words.Text);
        }
    }

    public void SetHomAwayType()
    {
        bool isHome = type == gametype.home;
        txt_shoot.Text = Localization.Localize(isHome ? "投篮" : "盖帽");
        txt_pass.Text = Localization.Localize(isHome ? "传球" : "抢断");
        txt_postup.Text = Localization.Localize(isHome ? "背身单打" : "防守");
        txt_dribble.Text = Localization.Localize(isHome ? "突破" : "自动盯防");
        obj_homeball.Active = isHome;
        obj_awayball.Active = !isHome;
    }

    public void GetReward(int id) => Ask(
        Http.ReceiveGuideReward(id, GameActivityDataManager.instance.GetGuideReward),
        _ =>
        {
            if (GameActivityDataManager.instance.guideRewardReceiveLocalData.GetValueOrDefault(id) is not { } rewards)
            {
                return;
            }

            KoPOPWINMgr.ShowInTurn(new PopRewardsWindowWContext(
                Localization.Localize("TipInfo36"), rewards, OnClickJumpStep, GetRewardType.Activity));
            txt_btn.Text = Localization.Localize(Done);
        },
        txt_btn);

    private static string? ReportOf(int page) => page switch
    {
        3 => "2010003",
        5 => "2010004",
        7 => "2010005",
        10 => "2010006",
        14 => "2010007",
        _ => null,
    };

    private void ShowPage(int page)
    {
        index = page;
        type = page is 6 or 8 or 10 or 12 ? gametype.away : gametype.home;
        SetImagArr(page);
        SetHomAwayType();
        if (page <= mask_base_list.Count)
        {
            SetMask(mask_base_list[page - 1].tiling, mask_base_list[page - 1].offset);
        }

        txt_btn.Text = Localization.Localize(page < LastPage ? "GUIDE_NEXT" : HasReward ? Done : Claim);
        txt_step.Text = $"{page}/{LastPage}";
        txt_tip.Active = true;
        obj_FirstTipsForReward.Active = !HasReward;
        btn_JumpStep.Active = HasReward;
    }

    /// <summary>A bright place, as its size and its distance from the middle in its own measure.</summary>
    public sealed class Guide_tip_mask_base(float tx, float ty, float ox, float oy)
    {
        public Vector2 tiling = new(tx, ty);
        public Vector2 offset = new(ox, oy);
        public float tiling_x = tx;
        public float tiling_y = ty;
        public float offset_x = ox;
        public float offset_y = oy;
    }
}
