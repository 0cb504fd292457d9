using System.Globalization;
using Sideline;

namespace Zanra;

/// <summary>The button and the list from which the user sends a ready phrase or an emoticon, now and then.</summary>
public sealed partial class UIChatListControl : Component, IBackButtonEventHandler
{
    /// <summary>Divides a ready phrase's text key from its flag, which is 1 for the team alone.</summary>
    public const char CHAR = '|';

    /// <summary>How many phrases the list has room for.</summary>
    public const uint LENGTH = 12;

    public const string KEY_EMPTY = "INGAME_CHAT_empty";

    /// <summary>Seconds for which the press that opened the list cannot close it.</summary>
    private const float Grace = 0.5f;

    public Button popupButton = null!;
    public Cooldown cooldownShadow = null!;

    /// <summary>The button's style while the list is closed.</summary>
    [Names(NameKind.PanelStyle)] public string defaultSprite = "button";

    /// <summary>The button's style while the list is open.</summary>
    [Names(NameKind.PanelStyle)] public string expandedSprite = "go";

    public SceneObject chatListPopUp = null!;

    /// <summary>The list itself: a press outside closes it.</summary>
    public Place rectTransform = null!;

    public SceneObject emoticonParent = null!;

    /// <summary>While it is set, the picture of every emoticon gets an animator.</summary>
    public Animator? emoticonAnimator;

    public UIChatListEmoticon emoticonPrefab = null!;
    public EmoticonStruct[] emoticonStructs = [];
    public SceneObject chatParent = null!;
    public UIChatListChat chatPrefab = null!;

    private readonly Dictionary<string, UIChatListEmoticon> emoticonDictionary = [];
    private float elapsedTimeForOffCooldown;
    private float elapsedTimeForOnCooldown;

    /// <summary>What had the focus in the last frame.</summary>
    private Touchable? _focused;

    /// <summary>Something was sent a moment ago, and the list stays shut.</summary>
    public bool isOffCoolDown { get; private set; }

    /// <summary>The list is open, and its time runs.</summary>
    public bool isOnCoolDown { get; private set; }

    public void Initialize()
    {
        BuildPhrases();
        BuildEmoticons();
        chatPrefab.Object.Active = emoticonPrefab.Object.Active = false;
        popupButton.Object.Active = true;
        chatListPopUp.Active = false;
    }

    /// <summary>Whether there is an emoticon of this name.</summary>
    public bool Offers(string? emoticon) => emoticonDictionary.ContainsKey(emoticon ?? "");

    /// <summary>Opens the list.</summary>
    public void OnChatList()
    {
        if (GameManager.Current.gameTimeSynchronizer.isBadNetUIDisplaying || isOffCoolDown)
        {
            return;
        }

        (elapsedTimeForOnCooldown, isOnCoolDown) = (0, true);
        (popupButton.Style, popupButton.Interactable) = (expandedSprite, false);
        chatListPopUp.Active = true;
        InputManager.Instance.AddBackButtonEventHandler(this);
        if (Sideline.Input.Touches.Count == 0)
        {
            Sideline.Engine.Current.Focus.Give(chatParent.GetInChildren<Touchable>(), isShown: true);
        }
    }

    /// <summary>Closes the list.</summary>
    public void OffChatList() => OffChatList(false);

    /// <summary>Closes the list, and keeps it shut for a while if something was sent.</summary>
    public void OffChatList(bool isCooldown)
    {
        isOnCoolDown = false;
        popupButton.Style = defaultSprite;
        Lock(isCooldown);
        popupButton.Object.Active = true;
        if (chatListPopUp.Active)
        {
            chatListPopUp.Active = false;
            InputManager.Existing?.PopBackButtonEventHandler();
        }
    }

    public bool OnBackButtonEvent()
    {
        OffChatList();
        return true;
    }

    protected override void OnFrame()
    {
        if (isOffCoolDown)
        {
            elapsedTimeForOffCooldown += Time.Delta;
            cooldownShadow.Rest = 1 - (elapsedTimeForOffCooldown / Define.TIMER_CHATCOOLDOWN);
            if (elapsedTimeForOffCooldown >= Define.TIMER_CHATCOOLDOWN)
            {
                Lock(false);
            }
        }
        else if (isOnCoolDown)
        {
            elapsedTimeForOnCooldown += Time.Delta;
            if (elapsedTimeForOnCooldown >= Define.TIMER_CHATCOOLDOWN
                || (elapsedTimeForOnCooldown >= Grace && (IsPressedOutside() || IsOpenedAgain())))
            {
                OffChatList();
            }

            _focused = Sideline.Engine.Current.Focus.Control;
        }
    }

    /// <summary>The ready phrases, those for everybody first. Until a script has chosen some, the table's.</summary>
    private static List<string> Phrases()
    {
        List<string> phrases = GlobalConfigureManager.QUICK_COMMAND;
        if (phrases.Count == 0)
        {
            phrases.AddRange(ChattingTable.GetRowList().Select(row => $"{row.chattingKey}{CHAR}{(row.team ? 1 : 0)}"));
        }

        return [.. phrases.OrderBy(phrase => phrase[(phrase.IndexOf(CHAR) + 1)..], StringComparer.Ordinal)];
    }

    private void BuildPhrases()
    {
        List<string> phrases = Phrases();
        for (int i = 0; i < LENGTH; i++)
        {
            UIChatListChat cell = chatPrefab.CopyUnder(chatParent);
            cell.ShowWords(KEY_EMPTY);
            if (phrases.ElementAtOrDefault(i)?.Split(CHAR, StringSplitOptions.RemoveEmptyEntries)
                    is [string key, string flag, ..]
                && int.TryParse(flag, CultureInfo.InvariantCulture, out int audience))
            {
                cell.Initialize(key, this, audience == 1);
            }
        }
    }

    private void BuildEmoticons()
    {
        foreach (EmoticonStruct offered in emoticonStructs)
        {
            UIChatListEmoticon cell = emoticonPrefab.CopyUnder(emoticonParent);
            emoticonDictionary.Add(offered.messageKey, cell);
            Animator? motion = cell.image?.Get<Animator>()
                ?? (emoticonAnimator is null ? null : cell.image?.Object.Add<Animator>());
            motion?.Enabled = offered.animated;
            cell.Initialize(offered.messageKey, this);
        }
    }

    private void Lock(bool isLocked)
    {
        (isOffCoolDown, elapsedTimeForOffCooldown) = (isLocked, 0);
        popupButton.Interactable = !isLocked;
        (cooldownShadow.Object.Active, cooldownShadow.Rest) = (isLocked, 1);
    }

    private bool IsPressedOutside()
        => Sideline.Input.Touches is [Touch first, ..] && Canvas.Of(chatListPopUp) is { } canvas
            && !rectTransform.Box.Holds(canvas.ToCanvas(first.Position));

    /// <summary>
    /// What opens the list on the keyboard or the pad was pressed again. The pad's button also walks up in the list, and counts
    /// only where there is nothing above.
    /// </summary>
    private bool IsOpenedAgain() => popupButton.Get<KeyPress>() is { } opener && Sideline.Input.WasPressed(opener.button)
        && Sideline.Engine.Current.Focus.Control == _focused;

    /// <summary>An emoticon of the list.</summary>
    [TemplateRecord]
    public sealed class EmoticonStruct
    {
        /// <summary>The name under which it travels, and that of its picture.</summary>
        public string messageKey = "";

        public bool animated;
    }
}
