using System.Text;
using Sideline.ContentBuilder;
using Zanra;

namespace Sideline.Tests;

public sealed class SpecialMoveCheckTests
{
    [Theory]
    [InlineData("vimor.csv", "", "", null)]
    [InlineData("vimor.csv", ",11,507,", ",11,501,", "Nobody has the special move VimorDashSteal.")]
    [InlineData("vimor.csv", ",11,501,", ",11,CutIn,", "is no action.")]
    [InlineData("skillcommon.csv", "{233,44,45}", "{44,45}", "Nobody has the special move VimorBulldozerDunk.")]
    [InlineData("skillareapreset.csv", "115;403", "115", "VimorManualChipout has no area")]
    [InlineData("buff.csv", "0.004,1.5,0.12", "0.004,1.5", "needs 3 buffVariables")]
    [InlineData("physicspresetbinder.csv", "VimorVolleyballBlocking,5,", "Steal,5,", "no preset of the type 5")]
    [InlineData("blockcalibrate.csv", "\n0.8,", "\n#0.8,", "a row for each position")]
    public void A_special_move_needs_an_owner_and_its_rows(string table, string right, string wrong, string? mistake)
    {
        SpecialMoveCheck check = new([.. ActionCatalog.Game.Clips.Keys]);
        SourceFile[] files =
            [.. Repertoire.ReadFolder("Assets/ZanraGame/Res/Tables").Where(file => check.Reads(file.Path))
                .Select(Spoil)];

        List<Mistake> mistakes = check.Plan(files).Single().Make().Mistakes;

        Assert.Equal(mistake is null, mistakes.Count == 0);
        Assert.Contains(mistake ?? "", string.Concat(mistakes));

        SourceFile Spoil(SourceFile file) => right == "" || Path.GetFileName(file.Path) != table
            ? file
            : new SourceFile(
                file.Path, "", () => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(file.Bytes).Replace(right, wrong)));
    }
}
