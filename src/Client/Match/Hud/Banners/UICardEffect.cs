using Sideline;

namespace Zanra;

/// <summary>Tells the player that cards of his take effect, each in a short pop-up.</summary>
public partial class UICardEffect : Component
{
    /// <summary>The key of a card's words.</summary>
    public const string LOCALIZED_TEXT_FORMAT = "Card effect {0} enabled.";

    /// <summary>The first pop-up, which the others are copied from.</summary>
    public SceneObject? original;

    /// <summary>Holds the copies.</summary>
    public SceneObject? parent;

    /// <summary>How many pop-ups there are.</summary>
    public int size;

    /// <summary>How many seconds a pop-up is seen.</summary>
    public float clipLength;

    public readonly List<Element> elementList = [];

    private const string Appearance = "AppearCardEffect";

    public void Initialize()
    {
        if (original == null)
        {
            return;
        }

        PacketHandler.cardEffect_EnableAction += Invoke;
        elementList.Add(new Element(original));
        while (elementList.Count < size)
        {
            elementList.Add(new Element(original.Copy(parent)));
        }

        clipLength = elementList[0].animator?.LengthOf(Appearance) ?? clipLength;
    }

    /// <summary>Shows the cards from the first free pop-up on. Those for which none is left are not shown.</summary>
    public void Invoke(CardEffect_Enable? notice)
    {
        if (notice is null)
        {
            return;
        }

        float now = (float)Time.Played;
        IEnumerable<Element> popUps = notice.card_effects.Count >= size
            ? elementList
            : elementList.SkipWhile(popUp => popUp.time + clipLength >= now);
        foreach ((Element popUp, CardEffect card) in popUps.Zip(notice.card_effects))
        {
            popUp.time = now;
            popUp.text?.Text = Localization.Localize(string.Format(LOCALIZED_TEXT_FORMAT, card.id));
            popUp.animator?.Play(Appearance);
        }
    }

    /// <summary>One pop-up.</summary>
    public sealed class Element(SceneObject popUp)
    {
        public readonly Animator? animator = popUp.Get<Animator>();
        public readonly Label? text = popUp.GetInChildren<Label>(inactiveToo: true);

        /// <summary>When it was last used, in seconds of real time.</summary>
        public float time;
    }
}
