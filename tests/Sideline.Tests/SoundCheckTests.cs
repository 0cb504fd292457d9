using System.Text;
using Sideline.ContentBuilder;
using Sideline.ContentBuilder.Sounds;

namespace Sideline.Tests;

/// <summary>The content build's proof that nothing is asked for that would stay silent.</summary>
public sealed class SoundCheckTests
{
    private const string Tables = "Assets/Res/Tables/";

    private static readonly Dictionary<string, string> s_sound = new()
    {
        ["Sounds/all.patch"] = "group court\nsound thud variants=2\ngroup announcer\nsound hello\n"
            + "group cries\nspeaker ann\nsound hey\n",
        ["Moves/hop.move"] = "sound 0.2 bump\n",
        [Tables + "sound.csv"] = "gameSound,clipName\nbump,thud_1\nnet,thud_2\n",
        [Tables + "mcvoice.csv"] = "Behaviour,FileName\nBEGINNING,hello\n",
        [Tables + "charactervoice.csv"] = "AnimationName,FileName\nhop,hey\nDunk,hey\nTwo Point,hey\nThree Point,hey\n"
            + "Pass_Request,hey\nWin,hey\nLose,hey\n",
        [Tables + "character.csv"] = "ingamevoice\nann\n",
    };

    [Theory]
    [InlineData("nothing", "", null)]
    [InlineData("0.2 bump", "0.2 bumb", "\"bumb\" is no key of sound.csv")]
    [InlineData("net,", "nett,", "\"net\" is no key of sound.csv")]
    [InlineData("BEGINNING", "End", "\"Beginning\" is no key of mcvoice.csv")]
    [InlineData("thud_2", "thud_3", "\"thud_3\" is no clip")]
    [InlineData("thud_2", "hello", "\"hello\" is no clip")]
    [InlineData("thud_2", "thud_1", "serves only the first row")]
    [InlineData("speaker ann", "speaker bob", "needs a \"speaker ann\"")]
    [InlineData("Win,hey", "Win,hoy", "\"hoy\" is no clip of the voice ann")]
    [InlineData("hop,hey", "hip,hey", "\"hip\" is no move")]
    public void What_would_stay_silent_is_a_mistake(string right, string wrong, string? problem)
    {
        SourceFile[] files =
            [.. s_sound.Select(
                file => new SourceFile(file.Key, Encoding.UTF8.GetBytes(file.Value.Replace(right, wrong)), ""))];
        SoundCheck check = new([(NameKind.Effect, "net"), (NameKind.Call, "Beginning")]);
        List<Mistake> mistakes = check.Plan(files).Single().Make().Mistakes;
        Assert.Equal(problem is null ? 0 : 1, mistakes.DistinctBy(mistake => mistake.Text).Count());
        Assert.All(mistakes, mistake => Assert.Contains(problem!, mistake.ToString(), StringComparison.Ordinal));
    }

    [Fact]
    public void A_changed_sound_is_made_anew_with_all_that_plays_it_and_nothing_else()
    {
        const string Book = "group court\nsound thud\na: noise\nsound boom\na: play thud\nsound tap\na: noise\n";
        Dictionary<string, string> before = InputsOf(Book);
        Dictionary<string, string> after = InputsOf(Book.Replace("sound thud", "# Deeper.\nsound thud level=-3"));
        Assert.Equal(["sound-boom", "sound-tap", "sound-thud"], before.Keys.Order());
        Assert.Equal(["sound-boom", "sound-thud"], before.Keys.Where(job => before[job] != after[job]).Order());

        static Dictionary<string, string> InputsOf(string book)
            => new SoundProducer().Plan([new SourceFile("Sounds/all.patch", Encoding.UTF8.GetBytes(book), book)])
                .ToDictionary(job => job.Name, job => string.Join('\n', job.Inputs.Select(file => file.Path + file.Hash)));
    }

    [Fact]
    public void Keys_in_the_code_are_found_in_choices_helpers_routines_and_settings()
    {
        (NameKind, string)[] expected =
        [
            (NameKind.Effect, "dunk"), (NameKind.Effect, "dunk_fail"), (NameKind.Effect, "swish_3point"),
            (NameKind.Extra, "Loading"), (NameKind.Call, "Jumpball"), (NameKind.Call, "wideopenEnemy"),
            (NameKind.Call, "Walk"), (NameKind.Call, "Countdown"), (NameKind.Effect, "bound_loose"),
        ];
        Assert.Empty(expected.Except(
            new CodeNames(typeof(Zanra.MCU).Assembly).Find().Select(name => (name.Kind, name.Text.Text))));
    }
}
