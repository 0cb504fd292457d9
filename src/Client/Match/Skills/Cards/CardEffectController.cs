using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Watches the match for the conditions of one character's cards, and switches each card's group of modifiers. Cards
/// work only once a script has set <see cref="Define.T2_BUILD"/>, and never in a lesson.
/// </summary>
public sealed partial class CardEffectController : Component
{
    /// <summary>How many conditions follow one another in each of the "until" kinds.</summary>
    private const int Countdowns = 3;

    /// <summary>The cards by their <see cref="CardCondition"/>; empty while cards don't work.</summary>
    private readonly Dictionary<int, List<CardEffectItem>> cardEffectCollection = [];

    private Character character = null!;
    private List<CardEffect> cardEffectList = [];
    private bool _isListening;

    /// <summary>How a card is announced. Only <see cref="ENABLED"/> shows anything.</summary>
    public enum NoticeType
    {
        NONE = 0,
        APPLIED = 1,
        ENABLED = 2,
        ACTION = 3,
        STATE = 4,
    }

    public void Initialize(Character character, List<CardEffect> cardEffectList)
    {
        this.character = character;
        this.cardEffectList = cardEffectList;
    }

    /// <summary>Puts the cards to work, once everybody is on the court. The answer is always false.</summary>
    public bool Initialize()
    {
        if (!Define.T2_BUILD || !(character.server || GameModeHelper.isMatchServer) || GameModeHelper.isNotMainMode
            || _isListening)
        {
            return false;
        }

        foreach (CardEffectItem item in cardEffectList.Select(card => new CardEffectItem(card)))
        {
            cardEffectCollection.TryAdd(item.conditionType1, []);
            cardEffectCollection[item.conditionType1].Add(item);
        }

        Listen();
        SetCardEffect(CardCondition.Always, true, null);
        BeginCountdowns(CardCondition.UntilTwoPointShots);
        BeginCountdowns(CardCondition.UntilThreePointShots);
        LearnSecondTry();
        BeginCountdowns(CardCondition.UntilBlocks);
        BeginCountdowns(CardCondition.UntilRebounds);
        BeginCountdowns(CardCondition.UntilSteals);
        StartLastingWatchers();
        return false;
    }

    /// <summary>Switches every card of a condition, for the holder unless somebody else is named.</summary>
    public void SetCardEffect(int key, bool value, Character? target)
    {
        for (int index = 0; index < Items(key).Count; index++)
        {
            SetCardEffect(key, index, value, target);
        }
    }

    /// <summary>Switches one card of a condition.</summary>
    public void SetCardEffect(int key, int index, bool value, Character? target)
    {
        if (index < 0 || index >= Items(key).Count)
        {
            return;
        }

        target ??= character;
        CardEffectItem item = Items(key)[index];
        Show(target, item, "enabled?", value);
        bool wasOn = IsOn(target, item);
        character.helper.SetActiveMentorElement(target.helper.cardEffect, item.additiveEffectId, value, false);
        if (!value)
        {
            return;
        }

        if (!wasOn && IsAnnounced(target))
        {
            Announce(key, index, target);
        }

        ProcessBehaviour(key, target);
    }

    /// <summary>
    /// Adds to the count of every card of a condition, or takes from it. A card is on while it has any.
    /// </summary>
    public void SetCardEffect(int key, int stack, Character? target, bool accumulate)
    {
        target ??= character;
        for (int index = 0; index < Items(key).Count; index++)
        {
            CardEffectItem item = Items(key)[index];
            item.stack = Math.Max(0, item.stack) + stack;
            if (item.maxStackCount > 0)
            {
                item.stack = Math.Min(item.stack, item.maxStackCount);
            }

            bool isOn = item.stack > 0;
            if (isOn && stack < 0 && IsAnnounced(target))
            {
                Announce(key, index, target);
            }

            Show(target, item, "stack?", item.stack);
            character.helper.SetActiveMentorElement(target.helper.cardEffect, item.additiveEffectId, isOn, accumulate);
            if (isOn)
            {
                ProcessBehaviour(key, target);
            }
        }
    }

    /// <summary>Tells the user that one of his cards works, if it is one that says so.</summary>
    public void InvokeUIEffect(int key, int index)
    {
        if (NoticeOf(key, index) is { } notice)
        {
            GameManager.Instance?.ui.OrNull()?.plays.cardEffect?.Invoke(notice);
        }
    }

    public void ProcessBehaviour(int key, Character target)
    {
        // A place for scripts that want to do more when a card is switched on.
    }

    /// <summary>The holder's cards of a condition, in the order in which he brought them.</summary>
    public IReadOnlyList<CardEffectItem> Items(int key)
        => cardEffectCollection.TryGetValue(key, out List<CardEffectItem>? items)
            ? items
            : Array.Empty<CardEffectItem>();

    /// <inheritdoc/>
    protected override void OnEnabled() => StartLastingWatchers();

    /// <summary>Whatever else the cards listen to ends with the match.</summary>
    protected override void OnDestroyed() => CharacterPosition.OnCollision -= OnCollision;

    private static bool IsAnnounced(Character target)
        => GameModeHelper.isMatchServer
            ? !target.server
            : GameModeHelper.singlePlay && Character.IsUserCharacter(target);

    private static bool IsOn(Character target, CardEffectItem item)
    {
        foreach (EffectSlots.Slot slot in EffectSlots.Of(item.additiveEffectId))
        {
            if (target.helper.cardEffect?.GetEnabledBehaviour(slot.ID) == true)
            {
                return true;
            }
        }

        return false;
    }

    private static void Show<T>(Character target, CardEffectItem item, string what, T value)
    {
        if (DebugUI.isOn && IsAnnounced(target))
        {
            DebugUI.Text($"CardEffect{item.additiveEffectId}", $"{what} {value}", false);
        }
    }

    private CardEffect_Enable? NoticeOf(int key, int index)
    {
        if (index < 0 || index >= Items(key).Count
            || Items(key)[index] is not { noticeType: (int)NoticeType.ENABLED } item)
        {
            return null;
        }

        CardEffect card = item.cardEffect;
        CardEffect_Enable notice = new();
        notice.card_effects.Add(new CardEffect { id = card.id, is_main = card.is_main, level = card.level });
        return notice;
    }

    /// <summary>Some cards work for another than their holder, and it is he who is told.</summary>
    private void Announce(int key, int index, Character target)
    {
        if (!GameModeHelper.isMatchServer)
        {
            InvokeUIEffect(key, index);
        }
        else if (NoticeOf(key, index) is { } notice)
        {
            Messenger.Send(Message.Channel.CHARACTER_SERVER(target.charID), notice);
        }
    }

    private bool Has(int key) => cardEffectCollection.ContainsKey(key);

    private void Listen()
    {
        _isListening = true;
        character.stateChangedDelegate += OnCharacterStateChanged;
        character.skill.processBehaviourDelegate += OnProcessBehaviour;
        foreach (Character anybody in Character.GetAll())
        {
            anybody.stateChangedDelegate += OnCharacterStateChangedForEveryone;
        }

        Ball.Instance?.stateChangedDelegate += OnBallStateChanged;
        Ball.Instance?.shootCancelledDelegate += OnShootCancelled;
        GameManager.Instance?.stateChangedDelegate += OnCardGameStateChanged;
        CharacterPosition.OnCollision += OnCollision;
        if (Has(CardCondition.LooseBall))
        {
            Ball.Instance?.looseBallChangedDelegate += OnLooseBallChanged;
        }
    }

    private void BeginCountdowns(int first)
    {
        for (int times = 1; times <= Countdowns; times++)
        {
            SetCardEffect(first + times - 1, times, null, false);
        }
    }

    private void CountDown(int first)
    {
        for (int key = first; key < first + Countdowns; key++)
        {
            SetCardEffect(key, -1, null, false);
        }
    }

    private void LearnSecondTry()
    {
        if (Has(CardCondition.UnderBasketDunk) && GameModeHelper.decides
            && character.skill.GenerateZanraBehaviour(ID.CenterTenacity, 1) is { } action)
        {
            action.Initialize();

            // The others were put to rest before this one was made.
            action.Enabled = false;
        }
    }
}
