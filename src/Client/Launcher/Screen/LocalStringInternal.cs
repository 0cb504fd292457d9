using Sideline;

/// <summary>The texts of the launch, which runs before the game's own tables may be read.</summary>
public static class LocalStringInternal
{
    private static Dictionary<string, string>? translation;

    public enum Language
    {
        KOR = 0,
        ENG = 1,
        CHN = 2,
        TWN = 3,
        JPN = 4,
    }

    /// <summary>The one column that is read, whatever language its texts are in.</summary>
    public static Language CurrentLanguage
    {
        get => Language.JPN;
        set { }
    }

    public static void Init(TextAsset? file)
    {
        if (file is not null)
        {
            SetLanguage(file);
        }
    }

    /// <summary>Replaces all texts. A row that is too short ends it with an error; those before it stay.</summary>
    public static bool SetLanguage(TextAsset file)
    {
        translation = [];
        int column = 1 + (int)CurrentLanguage;
        Tables.CsvReader row = new(file.Text);
        row.Read();
        while (row.Read())
        {
            if (row.Count <= column)
            {
                throw new FormatException($"{file.Name}: line {row.Line} has no text.");
            }

            translation.TryAdd(row[0].ToString(), row[column].ToString());
        }

        return true;
    }

    /// <summary>The text of a key, or else the key.</summary>
    public static string GetString(string key)
    {
        if (translation?.GetValueOrDefault(key) is { } text)
        {
            return text;
        }

        Log.Warning(
            translation is null ? $"Try to GetString before init:[{key}]" : $"Try to GetString but not found![{key}]");
        return key;
    }
}
