using Ko;

public class GameTextTests
{
    [Theory]
    [InlineData(Language.ENG)]
    [InlineData(Language.CHN)]
    [InlineData(Language.JPN)]
    public void Every_text_that_the_match_names_can_be_shown(Language language)
    {
        using TestGame game = new();
        LocalUserData.language = language;
        IEnumerable<string> keys =
        [
            .. SkillCommonTable.GetRowList().Select(row => row.name_string_key),
            .. HelperDataTable.GetRowList().Select(row => row.dialogue_key),
            .. HighlightTextTable.GetRowList().Select(row => row.text),
            .. MentorTable.GetRowList().SelectMany(row => new[] { row.name_string, row.desc_string }),
            .. ChattingTable.GetRowList().Select(row => row.chattingKey),
            .. CharacterTable.GetRowList().Select(row => $"playername_{row.characterid}"),
            .. Enumerable.Range(0, 30).Select(number => $"MATCHRESULTTIP{number}"),
        ];
        Assert.DoesNotContain(keys, key => Localization.Localize(key) is { } text && (text == key || text.Length == 0));
    }
}
