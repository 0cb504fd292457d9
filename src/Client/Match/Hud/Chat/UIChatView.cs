using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>The last lines that players have said. They fade together, some seconds after the newest.</summary>
public sealed partial class UIChatView : Component
{
    public const int MAX_CHAT = 4;

    /// <summary>Seconds from the newest line to the start of the fade.</summary>
    public const float CHAT_LIFE_DURATION = 10;

    private const string UIChatViewListThreadBegin = "UIChatViewListThreadBegin";
    private const int MostLettersOfPeer = 80;

    public SceneObject chatRoot = null!;

    /// <summary>What the lines are made from; gone once they are.</summary>
    public SceneObject? chatViewListThread;

    [Names(NameKind.TextKey)] public string teamLocalizeKey = "";
    [Names(NameKind.TextKey)] public string entireLocalizeKey = "";
    [Names(NameKind.TextKey)] public string observerLocalizeKey = "";
    public Color teamNickNameColor = Color.White;
    public Color defaultNickNameColor = Color.White;
    public Color observerNickNameColor = Color.White;
    public Color teamChatColor = Color.White;
    public Color defaultChatColor = Color.White;
    public Color observerChatColor = Color.White;
    public float fadeOutDuration = 0.5f;

    private readonly Queue<string> chatQueue = [];
    private readonly List<ChatViewListThread> chatViewListThreadList = [];
    private readonly List<Routine> coroutineList = [];

    /// <summary>What arrived while the feed was hidden.</summary>
    private readonly List<QueuedChatItem> m_QuestChatItemList = [];

    private Routine? awaitCoroutine;
    private float frontTextDefaultAlphaColor;
    private float imageDefaultAlphaColor;
    private float rearTextDefaultAlphaColor;

    /// <summary>Who a line comes from.</summary>
    public enum Type
    {
        Default = 0,
        Observer = 1,
    }

    public void AddItem(Chat chat, Type type)
    {
        if (!Object.ActiveInScene)
        {
            m_QuestChatItemList.Add(new QueuedChatItem(chat, type));
            return;
        }

        if (Character.GetByID(chat.charId) is not { } character)
        {
            return;
        }

        string key = chat.messageKey ?? "";
        chatQueue.Enqueue(type == Type.Observer ? NoticeAbout(character, key) : Say(character, key, chat.toSameTeam));
        if (chatQueue.Count > MAX_CHAT)
        {
            chatQueue.Dequeue();
        }

        WaitAnew();
        UpdateUI();
    }

    protected override void OnCreated()
    {
        if (chatViewListThread is not { } model)
        {
            return;
        }

        ChatViewListThread resting = ChatViewListThread.Of(model);
        frontTextDefaultAlphaColor = resting.frontText.Alpha;
        imageDefaultAlphaColor = resting.image.Alpha;
        rearTextDefaultAlphaColor = resting.rearText?.Alpha ?? 1;
        for (int i = 0; i < MAX_CHAT; i++)
        {
            SceneObject copy = model.Copy(chatRoot);
            copy.Active = false;
            chatViewListThreadList.Add(ChatViewListThread.Of(copy));
        }

        model.Destroy();
        chatViewListThread = null;
    }

    protected override void OnEnabled()
    {
        // Hiding has ended the wait, and the old lines would stay for good.
        if (chatQueue.Count > 0)
        {
            WaitAnew();
        }

        foreach (QueuedChatItem item in m_QuestChatItemList)
        {
            AddItem(item.chat, item.type);
        }

        m_QuestChatItemList.Clear();
    }

    /// <summary>A key that no table has is the peer's own words, which must not act as marks.</summary>
    private static string WordsOf(string key)
        => Localization.Localize(key) is { Length: > 0 } words && words != key
            ? words
            : Markup.Plain(key[..Math.Min(key.Length, MostLettersOfPeer)]);

    private static string Painted(Color color, string words) => $"<color={color.ToHex()}>{words}</color>";

    private static string Bracketed(string? words) => Markup.Plain($"[{words}]");

    private static void SetComponentsAlpha(
        ChatViewListThread slot, float imageAlpha, float frontTextAlpha, float rearTextAlpha)
    {
        slot.image.Alpha = imageAlpha;
        slot.frontText.Alpha = frontTextAlpha;
        slot.rearText?.Alpha = rearTextAlpha;
    }

    private string Say(Character sender, string key, bool toSameTeam)
    {
        sender.Get<CharacterSound>()?.ChatSound(key);
        (string label, Color name, Color words) = toSameTeam && sender.team == Character.user?.team
            ? (teamLocalizeKey, teamNickNameColor, teamChatColor)
            : (entireLocalizeKey, defaultNickNameColor, defaultChatColor);
        return $"{Painted(name, Localization.Localize(label) + Bracketed(sender.nickName))} "
            + Painted(words, WordsOf(key));
    }

    private string NoticeAbout(Character picked, string key)
    {
        string words = WordsOf(key);
        if (picked != Character.user)
        {
            string name = Painted(observerNickNameColor, Markup.Plain(picked.nickName ?? ""));
            words = words.Replace(
                "{nickname}", $"</color>{name}<color={observerChatColor.ToHex()}>", StringComparison.Ordinal);
        }

        return $"{Painted(observerChatColor, Bracketed(Localization.Localize(observerLocalizeKey)))} "
            + Painted(observerChatColor, words);
    }

    private void WaitAnew()
    {
        awaitCoroutine?.Stop();
        awaitCoroutine = Run(AwaitCoroutine(CHAT_LIFE_DURATION));
    }

    private IEnumerator AwaitCoroutine(float delay)
    {
        coroutineList.ForEach(fade => fade.Stop());
        coroutineList.Clear();
        chatViewListThreadList.ForEach(Rest);
        yield return Wait.Seconds(delay);

        foreach (ChatViewListThread slot in chatViewListThreadList[..chatQueue.Count])
        {
            coroutineList.Add(Run(ChatViewListThreadDisableCoroutine(slot)));
        }

        awaitCoroutine = null;
    }

    private IEnumerator ChatViewListThreadDisableCoroutine(ChatViewListThread slot)
    {
        for (float elapsed = 0; elapsed < fadeOutDuration;)
        {
            elapsed = Math.Min(elapsed + Time.Delta, fadeOutDuration);
            float alpha = 1 - (elapsed / fadeOutDuration);
            SetComponentsAlpha(slot, alpha, alpha, alpha);
            yield return null;
        }

        chatQueue.Dequeue();
        slot.animator.Object.Active = false;
        Rest(slot);
    }

    private void Rest(ChatViewListThread slot)
        => SetComponentsAlpha(slot, imageDefaultAlphaColor, frontTextDefaultAlphaColor, rearTextDefaultAlphaColor);

    private void UpdateUI()
    {
        foreach ((string line, ChatViewListThread slot) in chatQueue.Zip(chatViewListThreadList))
        {
            slot.animator.Object.Active = true;
            slot.SetText(line);
        }

        if (chatQueue.Count < MAX_CHAT)
        {
            return;
        }

        // The texts have moved up by one, and a line that is still arriving takes its motion along.
        Animator last = chatViewListThreadList[^1].animator;
        if (last.CurrentState() is { Name: UIChatViewListThreadBegin, NormalizedTime: > 0 and < 1 } arriving)
        {
            chatViewListThreadList[^2].animator.Play(UIChatViewListThreadBegin, 0, arriving.NormalizedTime);
        }

        last.Play(UIChatViewListThreadBegin);
    }

    /// <summary>One line's place on the screen. A look that needs the words twice has a rear text.</summary>
    private readonly record struct ChatViewListThread(Animator animator, Label frontText, Widget image, Label? rearText)
    {
        public static ChatViewListThread Of(SceneObject slot)
        {
            List<Label> texts = slot.GetAllInChildren<Label>(inactiveToo: true);
            return new ChatViewListThread(
                slot.GetAllInChildren<Animator>(inactiveToo: true)[0],
                texts[0],
                slot.GetAllInChildren<Widget>(inactiveToo: true).First(widget => widget is not Label),
                texts.ElementAtOrDefault(1));
        }

        public void SetText(string text)
        {
            frontText.Text = text;
            rearText?.Text = text;
        }
    }

    private readonly record struct QueuedChatItem(Chat chat, Type type);
}
