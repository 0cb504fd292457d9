using System.Reflection;
using System.Text;
using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class EffectCheckTests
{
    private static readonly MethodInfo s_user =
        typeof(EffectCheckTests).GetMethod(nameof(Whatever_names_an_effect_finds_it))!;

    [Theory]
    [InlineData("fx_dust", "effect 0.1 fx_dust", "fx_dust", "fx_dust", null)]
    [InlineData("fx_dust", "event 0.1 fx_ghost_on", "fx_ghost_on", "fx_dust", null)]
    [InlineData("fx_mist", "", "", "fx_dust", "no effect \"fx_mist\"")]
    [InlineData("", "effect 0.1 slam", "", "fx_dust", "no effect \"slam\"")]
    [InlineData("", "", "uiState_oops", "fx_dust", "no effect \"uiState_oops\"")]
    [InlineData("", "", "", "Dust", "call it \"fx_dust\"")]
    public void Whatever_names_an_effect_finds_it(string row, string move, string code, string root, string? mistake)
    {
        SourceFile[] files =
        [
            File("Assets/ZanraGame/Res/Tables/fx.csv", $"fileName,alwaysOn\n{row}"),
            File("Assets/ZanraGame/Res/Effects/fx_dust.template", $"<Object name=\"{root}\"/>"),
            File("Moves/run.move", move),
        ];
        List<Mistake> found = new EffectCheck([new CodeText(code, s_user, 0)]).Plan(files).Single().Make().Mistakes;
        Assert.Equal(mistake is null ? 0 : 1, found.Count);
        Assert.All(found, each => Assert.Contains(mistake!, each.ToString()));
    }

    private static SourceFile File(string path, string text) => new(path, Encoding.UTF8.GetBytes(text), "");
}
