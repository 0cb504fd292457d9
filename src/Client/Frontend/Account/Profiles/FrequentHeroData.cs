/// <summary>A character whom somebody often plays.</summary>
public sealed class FrequentHeroData : IComparable<FrequentHeroData>
{
    public int heroID;

    /// <summary>How many matches he has played with him.</summary>
    public int total;

    /// <summary>The share of wins, in per cent.</summary>
    public int rate;

    /// <summary>More matches go first, then more wins.</summary>
    public int CompareTo(FrequentHeroData? other)
        => other is null ? 0 : (other.total, other.rate).CompareTo((total, rate));
}
