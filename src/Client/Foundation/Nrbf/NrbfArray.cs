/// <summary>An array of objects for <see cref="NrbfWriter"/>.</summary>
public sealed class NrbfArray(NrbfType itemType, IReadOnlyList<NrbfObject?> items)
{
    public NrbfType ItemType => itemType;

    public IReadOnlyList<NrbfObject?> Items => items;
}
