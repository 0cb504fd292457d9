/// <summary>Something that pieces are exchanged for.</summary>
public abstract class PieceOffer
{
    /// <summary>How many it costs.</summary>
    public int needFrag;

    /// <summary>What is got.</summary>
    internal abstract RewardData Sold { get; }

    /// <summary>Which pieces it costs.</summary>
    internal abstract PaymentType Piece { get; }
}
