/// <summary>A screen that fills a seat from a list of <see cref="PlayerChoice"/>s.</summary>
public interface IPlayerPicker
{
    /// <summary>Whether a character can take the seat that is chosen.</summary>
    bool CanPick(int characterID);

    /// <summary>Whether a character has the seat that is chosen.</summary>
    bool IsPicked(int characterID);

    /// <summary>Puts a character on the seat that is chosen. One who cannot take it is only looked at.</summary>
    void Pick(int characterID);
}
