using Quorra;
using Tables;

namespace Ko;

/// <summary>
/// The texts of the current language by key, out of three tables: a common one, that of the match and that of the
/// lobby, the later ones going first. A text that nobody has translated yet is shown in English.
/// </summary>
public sealed partial class LocalizationManager
{
    private const string ReturnMark = "[r]";

    private static readonly LocalizationManager s_instance = new();

    private readonly Dictionary<string, string> m_currentLanguageTable = new(StringComparer.Ordinal);
    private Language m_currentLanguage;

    /// <summary>The one instance.</summary>
    public static LocalizationManager Instance => s_instance;

    /// <summary>The language that the texts are in.</summary>
    public Language GetLanguage() => m_currentLanguage;

    /// <summary>Says which language the texts are in, without reading them again.</summary>
    public void SetLanguage(Language language) => m_currentLanguage = language;

    /// <summary>Reads the texts of the current language.</summary>
    public static void BuildLanguageTableData()
    {
        s_instance.m_currentLanguage = LocalUserData.language;
        s_instance.m_currentLanguageTable.Clear();
        s_instance.Build();
    }

    /// <summary>The text of a key; the key itself when there is none.</summary>
    public static string? GetStringByID(string? id)
    {
        if (id is null)
        {
            return null;
        }

        Follow(LocalUserData.language);
        return s_instance.m_currentLanguageTable.GetValueOrDefault(id, id);
    }

    /// <summary>The text of a key, or none.</summary>
    public static string? GetStringByID(string? id, Language language)
    {
        if (id is null)
        {
            return null;
        }

        Follow(language);
        return s_instance.m_currentLanguageTable.GetValueOrDefault(id);
    }

    /// <summary>The first key that has a text.</summary>
    public static string GetIDByString(string text, Language language)
    {
        Follow(language);
        foreach ((string key, string value) in s_instance.m_currentLanguageTable)
        {
            if (value == text)
            {
                return key;
            }
        }

        return "Key is not exist!";
    }

    /// <summary>
    /// Takes the mark off a text that begins with it, and turns its written returns into line breaks.
    /// </summary>
    public static string? ReplaceReturnKey(string? text)
        => text?.StartsWith(ReturnMark, StringComparison.Ordinal) == true
        ? text[ReturnMark.Length..].Replace("\\r", "\n", StringComparison.Ordinal)
        : text;

    /// <summary>Reads the texts when there are none yet or they are in another language.</summary>
    private static void Follow(Language language)
    {
        if (language != s_instance.m_currentLanguage || s_instance.m_currentLanguageTable.Count == 0)
        {
            BuildLanguageTableData();
        }
    }

    private void Build()
    {
        if (Open("assets/zanrashare/res/tables/", "LocalizedList.csv") is not { } common)
        {
            return;
        }

        while (Next(common) is ({ } key, { } text))
        {
            m_currentLanguageTable.TryAdd(key, LuaUtil.FormatReturnText(text));
        }

        if (Open("Assets/ZanraGame/Res/Tables/", "StringTable_Ingame.csv") is not { } match)
        {
            return;
        }

        while (Next(match) is ({ } key, { } text))
        {
            Store(key, LuaUtil.FormatReturnText(text));
        }

        FontLocalization.ForceLoad();
        if (Open("Assets/ZanraShare/Res/Tables/", "LocalizedString.csv") is not { } lobby)
        {
            return;
        }

        lobby.Read();
        while (Next(lobby) is ({ } key, { } text))
        {
            Store(key, LuaUtil.FormatReturnText(ReplaceReturnKey(text)!));
        }
    }

    private static CsvReader? Open(string folder, string file)
        => AssetBundleLoader.LoadTextAsset(folder, file) is { } asset ? new CsvReader(asset.Text) : null;

    /// <summary>Takes the place of an earlier text, unless there is nothing to show.</summary>
    private void Store(string key, string text)
    {
        if (text.Length > 0)
        {
            m_currentLanguageTable[key] = text;
        }
        else
        {
            m_currentLanguageTable.TryAdd(key, text);
        }
    }

    /// <summary>The next row that reaches as far as the language, or nothing at the end.</summary>
    private (string Key, string Text)? Next(CsvReader rows)
    {
        int column = (int)m_currentLanguage + 1;
        while (rows.Read())
        {
            if (rows.Count > column)
            {
                ReadOnlySpan<char> text = rows[column].IsEmpty ? rows[(int)Language.ENG + 1] : rows[column];
                return (rows[0].ToString(), text.ToString().ReplaceLineEndings("\n"));
            }
        }

        return null;
    }
}
