/*
 * Decides whether one value satisfies one attribute of its column, looking into enums, other
 * tables, assets and texts as the attribute demands. ProblemOf picks the case, and the helpers
 * that consult content also note the files in _includes, so Includes is complete only after the
 * last value. TableImporter makes a new instance for each import, so keys cached in _keys last no
 * longer than that.
 */
using Tables;

namespace Sideline.ContentBuilder;

/// <summary>Holds values against what their column's rules ask for, other files included.</summary>
internal sealed class TableRules(ContentFolder content)
{
    private readonly Dictionary<Type, HashSet<string>> _keys = [];
    private readonly HashSet<string> _includes = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The files that had a say: when one changes, the table is checked again.</summary>
    public IReadOnlyCollection<string> Includes => _includes;

    /// <summary>What is wrong with a value, or none.</summary>
    public string? ProblemOf(Attribute rule, string value, int place, bool isRepeated) => rule switch
    {
        KeyAttribute when isRepeated => $"An earlier row has \"{value}\" too.",
        PlaceAttribute when value != $"{place}" => $"\"{value}\" stands in the row with the place {place}.",
        MemberOfAttribute member when value.Length > 0 && !IsMember(member, value)
            => $"\"{value}\" is no {NameOf(member.Type)}.",
        RowOfAttribute row when IsNamed(value) && !KeysOf(row.Table).Contains(value)
            => $"{row.Table.Name} has no row \"{value}\".",
        AssetAttribute asset when value.Length > 0 && !HasAsset(string.Format(asset.Path, value)) =>
            $"There is no {string.Format(asset.Path, value)}.",
        TextKeyAttribute text when value.Length > 0 => ProblemOfText(string.Format(text.Format, value)),
        _ => null,
    };

    /// <summary>
    /// Empty text and whole numbers up to 0 refer to no row: "0" and "-1" pass unchecked, while
    /// "12" and "abc" are looked up.
    /// </summary>
    private static bool IsNamed(string value)
        => value.Length > 0 && (!int.TryParse(value, out int number) || number > 0);

    /// <summary>
    /// TryParse alone would accept any number that fits the enum's type, so IsDefined must confirm
    /// that the member exists.
    /// </summary>
    private static bool IsMember(MemberOfAttribute rule, string value)
        => Enum.TryParse(rule.Type, value, rule.AnyCase, out object? member) && Enum.IsDefined(rule.Type, member);

    private static string NameOf(Type type) => type.IsNested ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name;

    private bool HasAsset(string path)
    {
        // Noted even if the asset is missing, so that adding it later has the table checked again.
        _includes.Add(path);
        return content.Has(path);
    }

    private string? ProblemOfText(string key)
    {
        // All text files are noted, whether or not the key is found.
        _includes.UnionWith(content.Texts.Files);
        return content.Texts.ProblemOf(key);
    }

    private HashSet<string> KeysOf(Type type)
    {
        if (_keys.TryGetValue(type, out HashSet<string>? keys))
        {
            return keys;
        }

        TableShape table = new(type);
        // Noted before reading, so a missing table counts too; its text is then taken as empty.
        _includes.Add(table.Path);
        return _keys[type] = table.KeysIn(content.ReadText(table.Path) ?? "");
    }
}
