namespace Sideline;

/// <summary>A component of a body that has several outfits, of which a picture of it may name one.</summary>
public interface IDressed
{
    /// <summary>Shows the body in one of its outfits; 0 is the usual one.</summary>
    void Wear(int outfit);
}
