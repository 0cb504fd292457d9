/*
 * Reads the values of one recipe line by index, as text, number, range or enumeration member. The
 * typed readers get their value through Text, so a missing value or a wrong format ends in a
 * RecipeException with the line's number.
 */
namespace Sideline.ContentBuilder.Flights;

/// <summary>One setting: a word and its values.</summary>
internal sealed record RecipeLine(string Word, string[] Values, int Number)
{
    public string Text(int index) => index < Values.Length
        ? Values[index]
        : throw new RecipeException(Number, $"\"{Word}\" needs more values.");

    /// <summary>
    /// The type needs its namespace here, because the method Extent below hides it.
    /// </summary>
    public float Float(int index) => Read(index, Flights.Extent.Number);

    public int Int(int index) => Read(index, int.Parse);

    public Extent Extent(int index) => Read(index, Flights.Extent.Parse);

    /// <summary>A value that names a member of an enumeration.</summary>
    public T Name<T>(int index)
        where T : struct, Enum
        => Enum.TryParse(Text(index), ignoreCase: true, out T value) && !char.IsDigit(Text(index)[0])
            ? value
            : throw new RecipeException(
                Number, $"\"{Text(index)}\" is none of {string.Join(", ", Enum.GetNames<T>())}.");

    private T Read<T>(int index, Func<string, T> parse)
    {
        try
        {
            // A RecipeException from Text passes the catch unchanged, so a missing value keeps its
            // own message.
            return parse(Text(index));
        }
        catch (FormatException)
        {
            throw new RecipeException(Number, $"\"{Text(index)}\" is no number.");
        }
    }
}
