namespace Sideline.ContentBuilder;

/// <summary>What a court is painted on.</summary>
internal enum GroundKind
{
    Asphalt,
    Wood,
    Sand,
}
