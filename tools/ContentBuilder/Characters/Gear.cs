namespace Sideline.ContentBuilder;

/// <summary>What a character can wear beside jersey, shorts and shoes.</summary>
internal enum Gear
{
    Headband,
    Cap,
    Beanie,
    Bandana,
    Glasses,
    KneePads,

    /// <summary>Cloth over the right arm.</summary>
    Sleeve,

    /// <summary>Cloth over both legs.</summary>
    Leggings,

    /// <summary>Socks up to the knee.</summary>
    LongSocks,

    /// <summary>A tuft round each hand.</summary>
    Pompoms,
}
