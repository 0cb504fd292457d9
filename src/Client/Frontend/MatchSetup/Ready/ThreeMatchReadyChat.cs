using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The chat strip of the ready room. What anybody in the room says flies across the screen.</summary>
public sealed class ThreeMatchReadyChat : Component
{
    private const int RoomChannel = 3;

    public Danmu_Manager? Danmu;
    public InputField Field = null!;

    /// <summary>Holds a button for each thing that can be said with one press.</summary>
    public SceneObject Phrases = null!;
    public Place PhraseGrid = null!;
    public ThreeMatchQuickChatSlot PhraseButton = null!;

    /// <summary>Raised in every frame, for scripts.</summary>
    public event Action? updateMessage;

    private static UserData User => UsersDataManager.instance.playUserData;

    public bool IsMe(int uid) => uid >= 1 && uid == User.uid;

    /// <summary>Nothing, unless a script takes its place.</summary>
    public void UpdateThreeMatchReadyChat()
    {
    }

    /// <summary>Shows a message of the chat if it is meant for the room.</summary>
    public void Hear(string text)
    {
        JToken message = JsonUtil.Parse(text);
        if (Object.ActiveInScene && message.Int("type") == RoomChannel)
        {
            Show(message.Int("uid"), message.Text("name"), message.Text("msg"));
        }
    }

    public void SayTyped()
    {
        if ((Field.Text.Length == 0 || CommonFunc.CheckMessage(Field.Text)) && TrySay(Field.Text))
        {
            Field.Text = "";
        }
    }

    public void TogglePhrases()
    {
        Phrases.Active = !Phrases.Active;
        Config.Loader.LoadGroup(Config.Loader.Group.QuickMessage);
        Utile.AddChild(
            PhraseGrid.Transform,
            PhraseButton,
            Config.QuickMessage.configs.ConvertAll(row => new QuickData(row.id, row.content)),
            Offer);
    }

    protected override void OnFrame() => updateMessage?.Invoke();

    protected override void OnDisabled()
    {
        Danmu.OrNull()?.StopPlay();
        Danmu.OrNull()?.HidePlay();
        Phrases.Active = false;
    }

    private void Offer(QuickData phrase, ThreeMatchQuickChatSlot slot)
    {
        if (slot.Get<Button>() is { } button)
        {
            button.Text = Localization.Localize(phrase.message);
            Utile.Rewire(button, () => TrySay(phrase.message));
        }
    }

    /// <summary>Says something, unless the line to the chat is broken: what nobody hears is not shown as said.</summary>
    private bool TrySay(string words)
    {
        Phrases.Active = false;
        if (!HqChatSocket.instance.IsConnected())
        {
            KoGameMainUIStart.Toast("CHAT_NO_LINE");
            return false;
        }

        if (!string.IsNullOrWhiteSpace(words))
        {
            HqChatSocket.instance.ChatSendMsg(HqChatSocket.instance.ChatTextHandle(words, RoomChannel, 0));

            // The back end sends nobody his own words.
            Show(User.uid, User.userName, words.Trim());
        }

        return true;
    }

    /// <summary>What is said with one press comes as its key: everybody reads it in his own language.</summary>
    private void Show(int uid, string name, string words)
    {
        Config.Loader.LoadGroup(Config.Loader.Group.QuickMessage);
        bool isPhrase = Config.QuickMessage.configs.Exists(row => row.content == words);
        Danmu?.Play(Utile.Told(
            $"<color={(IsMe(uid) ? "#FFD23F" : "#8FD8FF")}>{Markup.Plain(name)}</color>",
            isPhrase ? Localization.Localize(words) : ZanraChatText.WithIcons(Markup.Plain(words))));
    }

    /// <summary>Something that can be said with one press, by its text's key.</summary>
    public sealed record QuickData(int id, string message);
}
