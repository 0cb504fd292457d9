namespace Ko;

/// <summary>
/// The languages of the client. Their names are folder names, their numbers columns of the text tables.
/// </summary>
public enum Language
{
    KOR = 0,
    ENG = 1,
    CHN = 2,
    TWN = 3,
    JPN = 4,
}
