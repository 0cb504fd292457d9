namespace Sideline.ContentBuilder.Flights;

/// <summary>What a thrown ball can touch.</summary>
internal enum Part
{
    Floor,
    Ring,
    Board,

    /// <summary>The post, which no event tells of.</summary>
    Post,
}
