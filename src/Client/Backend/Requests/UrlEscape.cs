using System.Buffers;
using System.Text;

/// <summary>
/// Escapes the values of a query as the back end expects it; both ways of .NET choose other characters.
/// </summary>
public static class UrlEscape
{
    private static readonly SearchValues<byte> s_reserved = SearchValues.Create("@&;:<>=?\"'/\\!#%+$,{}|^[]`"u8);

    public static string Of(string? text)
    {
        StringBuilder escaped = new();
        foreach (byte unit in Encoding.UTF8.GetBytes(text ?? ""))
        {
            if (unit is < 0x20 or > 0x7E || s_reserved.Contains(unit))
            {
                escaped.Append($"%{unit:x2}");
            }
            else
            {
                escaped.Append(unit == ' ' ? '+' : (char)unit);
            }
        }

        return escaped.ToString();
    }
}
