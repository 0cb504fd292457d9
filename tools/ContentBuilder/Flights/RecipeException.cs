namespace Sideline.ContentBuilder.Flights;

/// <summary>Something wrong in a recipe, at its line.</summary>
internal sealed class RecipeException(int line, string text) : Exception(text)
{
    public int Line { get; } = line;
}
