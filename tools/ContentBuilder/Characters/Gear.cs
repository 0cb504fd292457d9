namespace Sideline.ContentBuilder;

/// <summary>What a character can wear beside jersey, shorts and shoes. The groups are told apart by their order.</summary>
internal enum Gear
{
    // On the head.
    Headband,
    Cap,
    Beanie,
    Bandana,
    Glasses,
    BackCap,
    StrawHat,
    ChefHat,
    HardHat,
    PeakedCap,
    Visor,
    HeadScarf,
    SwimCap,
    Headphones,
    Monocle,

    /// <summary>One bar from ear to ear.</summary>
    Shades,
    Feather,
    Ribbons,

    /// <summary>Pushed up on the forehead.</summary>
    Goggles,

    /// <summary>One large pane before both eyes.</summary>
    DivingMask,

    // Round trunk and hips.
    Apron,
    Skirt,
    Belt,
    Hood,
    Scarf,
    Cape,
    BowTie,

    /// <summary>A bag at the hip, on a strap across the chest.</summary>
    Satchel,

    /// <summary>Arrows on the back, on such a strap.</summary>
    Quiver,

    // On the limbs.
    KneePads,

    /// <summary>A tuft round each hand.</summary>
    Pompoms,

    // Only painted.

    /// <summary>Cloth over the right arm.</summary>
    Sleeve,

    /// <summary>Cloth over both arms up to the chin.</summary>
    Sleeves,
    Gloves,
    Wristbands,

    /// <summary>Cloth over both legs.</summary>
    Leggings,

    /// <summary>Socks up to the knee.</summary>
    LongSocks,

    /// <summary>Cloth over both legs, ringed in the gear's colour.</summary>
    Stripes,
}
