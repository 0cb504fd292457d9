using System.Numerics;
using Quorra;
using Sideline;

/// <summary>
/// The banner through which notices and the players' horns run one at a time: across the lobby's top, and along the lower
/// edge of every other screen, which leaves nothing else free.
/// </summary>
public sealed partial class GameMarquee : View
{
    private const string TemplatePath = "assets/zanralobby/res2/prefabs/Marquee/Marquee.prefab";
    private const string FramePath = "assets/zanralobby/res/images/common/frame/global_notice_tost_Frame_00.png";
    private const string IconPath = "assets/zanralobby/res/images/common/button/notice_Icon_00.png";
    private const string Face = "body";
    private const int BelowTopBar = 78;

    private static readonly List<string> s_messages = ["Match_marquee_contxt"];

    /// <summary>The keys of the lines with which a developer tries the banner.</summary>
    private static readonly string[] chats = ["MARQUEE_TRIAL_1", "MARQUEE_TRIAL_2", "MARQUEE_TRIAL_3"];

    private static GameMarquee? instance_;

    /// <summary>All that is seen of the banner.</summary>
    public SceneObject obj_Notice = null!;

    public Label txt_content = null!;

    /// <summary>Where a line begins: at the right edge of the window.</summary>
    public Transform originPostion = null!;

    public DrawingView? img_bg_1;
    public DrawingView? img_bg_2;
    public Label? font_text_1;

    /// <summary>The window through which a line runs.</summary>
    public Place mask = null!;

    private bool isInMarquee;
    private MarqueeInfo? preInfo;
    private float length;
    private float _windowWidth;

    /// <summary>The banner, which is made when it is first wanted; none without its template.</summary>
    public static GameMarquee? instance
    {
        get
        {
            if (instance_ == null)
            {
                AssetBundleLoader.LoadPrefab(TemplatePath)?.Copy().Persist();
            }

            return instance_;
        }
    }

    private static List<MarqueeInfo> Queue => PublicGameData.noticeList;

    /// <summary>Ends the banner if there is one. What is still queued waits for the next.</summary>
    public static void Dismiss() => instance_.OrNull()?.DestroySelf();

    public void MarqueeStart()
    {
        obj_Notice.Active = true;
        img_bg_1?.Drawing ??= AssetBundleLoader.LoadSprite(FramePath);
        img_bg_2?.Drawing ??= AssetBundleLoader.LoadSprite(IconPath);
        if (font_text_1 is { Font.Length: 0 })
        {
            font_text_1.Font = Face;
        }
    }

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void StartMarquee(string text)
    {
    }

    /// <summary>Retires the line that has run through, and hides the banner after the last.</summary>
    public void ShowNextMarquee()
    {
        TryToRemove();
        if (Queue.Count == 0)
        {
            obj_Notice.Active = false;
            TellScripts(NotiConst.HideBigHornChatMsg);
        }
    }

    /// <summary>Counts the line that has run through. A horn is repeated only while nothing waits behind it.</summary>
    public void TryToRemove()
    {
        if (preInfo is not { type: >= MarqueeInfo.Notice })
        {
            Queue.RemoveRange(0, Math.Min(1, Queue.Count));
            return;
        }

        bool isHorn = preInfo.type == MarqueeInfo.Horn;
        for (int i = 0; i < Queue.Count; i++)
        {
            if (Queue[i].type == preInfo.type && (--Queue[i].repeatCount < 1 || (isHorn && i + 1 < Queue.Count)))
            {
                Queue.RemoveAt(i);
                if (isHorn)
                {
                    TellScripts(NotiConst.FinishOneBigHorn);
                }

                return;
            }
        }
    }

    public void DestroySelf() => Object.Destroy();

    protected override void OnCreated()
    {
        instance_ = this;
        RegisterMessage(this, s_messages);
    }

    protected override void OnEnabled() => txt_content.Transform.LocalPosition = originPostion.LocalPosition;

    protected override void OnFrame()
    {
        if (Zanra.Engine.CClientVersion.IsDevelopment && Input.WasPressed(Key.D)
            && Engine.Current.Focus.Control?.Get<InputField>() is null)
        {
            Queue.Add(new MarqueeInfo(MarqueeInfo.Notice, Localization.Localize(chats[Chance.Show.Range(0, 2)])));
            MarqueeStart();
        }

        if (isInMarquee)
        {
            txt_content.Transform.LocalPosition -= Vector3.UnitX * PlaceRect.WorldUnit * Time.Delta;
            if (originPostion.LocalPosition.X - txt_content.Transform.LocalPosition.X - length > _windowWidth)
            {
                isInMarquee = false;
                ShowNextMarquee();
            }
        }
    }

    protected override void OnLateFrame()
    {
        bool isInLobby = UIContextMgr.GetCurrentUIContext() is null or ZanraGame_MainContext;
        Place place = obj_Notice.Get<Place>()!;
        (place.At, place.Y) = isInLobby ? (new Anchor(0, -1), new Extent(0, BelowTopBar)) : (new Anchor(0, 1), default(Extent));
        if (isInMarquee || Queue is not [{ } head, ..])
        {
            return;
        }

        if (string.IsNullOrEmpty(head.msg))
        {
            // It would never run through, and so hold up all the others.
            preInfo = null;
            ShowNextMarquee();
        }
        else
        {
            Begin(head);
        }
    }

    protected override void OnDestroyed()
    {
        RemoveMessage(this, s_messages);
        if (ReferenceEquals(instance_, this))
        {
            instance_ = null;
        }
    }

    private static void TellScripts(string news) => Util.CallMethod("Game", "EventSendMessage", news);

    private void Begin(MarqueeInfo line)
    {
        // The back end's notices are only queued, and would run through unseen.
        MarqueeStart();
        bool isHorn = line.type == MarqueeInfo.Horn;
        txt_content.Text = isHorn
            ? Utile.Told(Markup.Plain(line.name), ZanraChatText.WithIcons(Markup.Plain(line.msg))) : line.msg;
        (preInfo, length, isInMarquee) = (line, txt_content.PreferredSize.X, true);
        txt_content.Get<Place>()?.Width = new Extent(0, length);
        _windowWidth = PlaceRect.Of(mask.Object).Size.X;
        txt_content.Object.Active = true;
        txt_content.Transform.LocalPosition = originPostion.LocalPosition;
        if (isHorn)
        {
            TellScripts(NotiConst.ShowBigHornChatMsg);
        }
    }
}
