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
}
