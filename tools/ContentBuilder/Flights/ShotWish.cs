namespace Sideline.ContentBuilder.Flights;

/// <summary>How many shots of a look every sector shall have, and which chances in percent they serve.</summary>
internal readonly record struct ShotWish(ShotStyle Style, int Count, Extent Percent);
