using System.Text.RegularExpressions;
using Sideline;
using Zanra;
using Mode = ZanraLobby2Game.GameMode;

/// <summary>What names a button names it as it is called on what the player uses: his keys or his gamepad.</summary>
public sealed partial class KeyHintTests
{
    [Theory]
    [InlineData(Mode.SINGLE_3ON3)]
    [InlineData(Mode.TRAINING)]
    [InlineData(Mode.BASIC_TRAINING)]
    public void Every_badge_follows_the_player_and_has_room_for_the_name(Mode mode)
    {
        using HeadlessMatch match = mode == Mode.SINGLE_3ON3 ? new(mode: QuickStart.GameMode._3v3) : HeadlessMatch.Alone(mode);
        InputState input = match.Engine.Input;
        input.PlugPad(true);
        match.Play(9);
        Dictionary<KeyHint, string> onKeys = Names(match);
        Assert.NotEmpty(onKeys);

        input.Press(PadButton.Home);
        Assert.All(Names(match), hint =>
        {
            Assert.Equal(input.NameOf(hint.Key.button), hint.Value);
            Assert.NotEqual(onKeys.GetValueOrDefault(hint.Key), hint.Value);
        });

        input.Press(Key.W);
        Assert.Equal(onKeys, Names(match));
    }

    [Fact]
    public void Every_text_that_names_a_button_follows_the_player()
    {
        using HeadlessMatch match = new();
        InputState input = match.Engine.Input;
        string[] texts = [.. Quoted().Matches(AssetBundleLoader.LoadAsset<TextAsset>("Assets/ZanraGame/Res/Tables/StringTable_Ingame.csv")!.Text)
            .Select(static cell => cell.Value)
            .Where(text => input.Map.Buttons.Any(button => text.Contains($"{{{button}}}", StringComparison.Ordinal)))];
        Assert.True(texts.Length > 20);

        string[] onKeys = [.. texts.Select(UIPlayHelper.NameButtons)];
        input.PlugPad(true);
        input.Press(PadButton.A);
        match.Play(0.1);
        Assert.All(texts.Zip(onKeys), text => Assert.NotEqual(text.Second, UIPlayHelper.NameButtons(text.First)));
    }

    [GeneratedRegex("[^,\"\n]*{[^,\"\n]*")]
    private static partial Regex Quoted();

    /// <summary>What the badges say that are seen.</summary>
    private static Dictionary<KeyHint, string> Names(HeadlessMatch match)
    {
        match.Play(0.1);
        List<KeyHint> hints = match.Manager.ui.Object.GetAllInChildren<KeyHint>().FindAll(static hint => hint.badge.ActiveInScene);
        Assert.All(hints, static hint =>
        {
            Canvas.Of(hint.Object)!.LayOut();
            Assert.InRange(hint.text.WidthOf(hint.text.Text), 1, hint.badge.Get<Place>()!.Box.W);
        });
        return hints.ToDictionary(static hint => hint, static hint => hint.text.Text);
    }
}
