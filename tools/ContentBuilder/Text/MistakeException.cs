namespace Sideline.ContentBuilder;

/// <summary>Ends the reading of a text at its first mistake.</summary>
internal sealed class MistakeException(Mistake mistake) : FormatException(mistake.ToString())
{
    public Mistake Mistake => mistake;
}
