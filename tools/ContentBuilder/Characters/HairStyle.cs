namespace Sideline.ContentBuilder;

/// <summary>The shapes that hair can have.</summary>
internal enum HairStyle
{
    Fade,
    Bald,
    Afro,
    FlatTop,
    Spikes,
    Locs,
    Bun,
    Ponytail,
    Braids,
    Bob,
    Long,
    Mohawk,
    Undercut,
    Curls,
    Buns,
    Pixie,

    /// <summary>Two thick ones that stand off the head.</summary>
    Plaits,

    /// <summary>One down to the hips.</summary>
    Plait,

    /// <summary>Straight and down to the hips.</summary>
    Veil,

    /// <summary>Shaved sides and a knot on the crown.</summary>
    TopKnot,

    /// <summary>A great heap of curls.</summary>
    Mop,

    /// <summary>A bob that ends in two points beside the chin.</summary>
    Wedge,

    /// <summary>A flat top twice as high.</summary>
    Tower,

    /// <summary>A round bun over each ear.</summary>
    Rolls,

    /// <summary>Swept up to one point.</summary>
    Flame,

    /// <summary>Combed back and oiled.</summary>
    Slick,

    /// <summary>A tail that rises from the crown.</summary>
    HighTail,
    Parting,

    /// <summary>Wild, wide, and over the shoulders.</summary>
    Mane,

    /// <summary>Long, with the upper half in a knot.</summary>
    HalfUp,
}
