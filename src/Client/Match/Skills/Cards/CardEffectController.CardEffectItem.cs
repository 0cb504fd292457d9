using Sideline;

namespace Zanra;

/// <content>One card in play.</content>
public sealed partial class CardEffectController
{
    /// <summary>
    /// A card with what its row says and what it has counted. One without a row is always on and does nothing.
    /// </summary>
    public sealed class CardEffectItem
    {
        public readonly CardEffect cardEffect;

        /// <summary>The group of modifiers that the card switches.</summary>
        public readonly int additiveEffectId;

        /// <summary>The card's <see cref="CardCondition"/>.</summary>
        public readonly int conditionType1;

        /// <summary>The seconds or points that the condition asks for.</summary>
        public readonly float conditionValue1;

        /// <summary>The most that <see cref="stack"/> can be; 0 for no limit.</summary>
        public readonly int maxStackCount;

        public readonly int noticeType;

        /// <summary>What the card has counted; -1 before it has begun and after it has run out.</summary>
        public int stack = -1;

        /// <summary>What watches the match for this card, frame by frame.</summary>
        public Routine? watcher;

        public CardEffectItem(CardEffect card)
        {
            cardEffect = card;
            if (CardEffectsTable.FindRow(card) is { } row)
            {
                additiveEffectId = row.additiveEffectId;
                conditionType1 = row.conditionType1;
                conditionValue1 = row.conditionValue1;
                maxStackCount = row.maxStackCount;
                noticeType = row.noticeType;
            }
        }
    }
}
