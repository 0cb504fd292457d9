/// <summary>The kinds of <see cref="Reward"/> that the back end gives, by the numbers that travel.</summary>
internal enum RewardKind
{
    None = 0,
    Coin = 1,
    Character = 2,
    Skin = 3,
    Cash = 6,
    Coach = 7,
    Assistant = 9,
    DoubleExp = 14,
    DoubleCoin = 15,
    UserExp = 26,
    CharacterExp = 27,
    Title = 33,

    /// <summary>A rune that comes with no level.</summary>
    Crest = 34,
    Item = 98,
}
