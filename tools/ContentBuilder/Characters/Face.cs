/*
 * Falls back to default colours and an empty trait list for whatever an initialiser leaves out;
 * Has scans that list per question.
 */
using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>The colours and traits of one person's head.</summary>
internal sealed record Face
{
    public Vector3 Skin { get; init; } = Ink.Hex(0xcf9264);

    public Vector3 Hair { get; init; } = Ink.Hex(0x2e1d17);

    public Vector3 Eyes { get; init; } = Ink.Hex(0x5a3420);

    public IReadOnlyList<FaceTrait> Traits { get; init; } = [];

    public bool Has(FaceTrait trait) => Traits.Contains(trait);
}
