using Sideline.ContentBuilder;
using Tables;

namespace Sideline.Tests;

public class TableImporterTests
{
    private const string Dishes = "name,note,kind,price,parts,picture,drink\n";
    private const string Drinks = "number,name,isHot\n0,tea,true\n1,water,false\n";

    [Fact]
    public void A_sound_table_has_no_mistakes()
    {
        Assert.Empty(Check(Dishes + "soup,,Hot,2.5,\"{Hot,1}\",soup,tea\n#salad\n\"rice\",x,0,,,,\n", Drinks));
    }

    [Theory]
    [InlineData(
        "rice,,Hot,2.5,,,\nrice,,Hot,2.5,,,",
        "(3,1): error: name: An earlier row has \"rice\" too.")]
    [InlineData(
        "soup,,Hot,2.5,,\nrice,,Hot,2.5,,,",
        "(2,7): error: drink: The cell is missing.",
        "(2,7): error: The record has 6 cells and the header 7.")]
    [InlineData(
        "soup,,hot,2.5,,,\nrice,,9,a,,,",
        "(2,3): error: kind: \"hot\" is no DishKind.",
        "(3,3): error: kind: \"9\" is no DishKind.",
        "(3,4): error: price: \"a\" is no number.")]
    [InlineData(
        "soup,,,1,\"{Hot,Luke}\",stew,milk\nrice,,,1,,,",
        "(2,5): error: parts: \"Luke\" is no DishKind.",
        "(2,6): error: picture: There is no pictures/stew.png.",
        "(2,7): error: drink: DrinkTable has no row \"milk\".")]
    [InlineData(
        "soup,,,1,,,\n\nrice,,,1,,,",
        "(3,1): error: The line is empty.")]
    [InlineData(
        "soup,,,1,,,",
        "(1,1): error: name: The game needs a row with \"rice\".")]
    public void Every_mistake_has_its_line_and_cell(string rows, params string[] mistakes)
    {
        Assert.Equal(mistakes.Select(mistake => "dishes.csv" + mistake).Order(), Check(Dishes + rows + "\n", Drinks));
    }

    [Fact]
    public void Names_and_places_must_be_as_declared()
    {
        Assert.Equal(
            [
                "drinks.csv(1,2): error: \"title\" stands in the place of name.",
                "drinks.csv(2,1): error: number: \"1\" stands in the row with the place 0.",
            ],
            Check(Dishes + "rice,,,1,,,\n", "number,title,isHot\n1,tea,true\n"));
    }

    [Fact]
    public void A_table_is_checked_again_when_the_one_that_it_refers_to_changes()
    {
        using Folder content = new();
        using Folder bundles = new();
        content["dishes.csv"] = Dishes + "rice,,,1,,,tea\n";
        content["drinks.csv"] = Drinks;
        ContentBuild build = new ContentBuild(new BundleNames("", []), new CopyImporter())
            .Import(new TableImporter(GetType().Assembly), ".csv");
        Assert.Empty(build.Run(content.Path, bundles.Path).Mistakes);

        content["drinks.csv"] = "number,name,isHot\n0,water,false\n";

        Assert.Equal("drink: DrinkTable has no row \"tea\".",
            Assert.Single(build.Run(content.Path, bundles.Path).Mistakes).Text);
    }

    /// <summary>The demonstrations are made from the drills before anybody checks those.</summary>
    [Theory]
    [InlineData("characteranimationclips.csv", "id,clip\n1,Move\n1,Run")]
    [InlineData(
        "skilltraining.csv",
        "note,charBehavID,characterPosition,ballPosition\nBoxout,18,\"{0,6}\",\"{0,6}\"\nBoxout,18,\"{0,6}\",\"{0,6}\"")]
    public void A_number_that_stands_twice_is_told_at_its_place(string name, string text)
    {
        using Folder content = new();
        using Folder bundles = new();
        content[$"Assets/ZanraGame/Res/Tables/{name}"] = text;
        content["Demonstrations/defence.txt"] = name == "skilltraining.csv" ? "Boxout 0.3 shoot" : "";
        ContentBuild build = new ContentBuild(new BundleNames("", []), new CopyImporter())
            .Import(new TableImporter(typeof(Zanra.GameManager).Assembly, typeof(ClipNumberTable).Assembly), ".csv")
            .Produce(new DemonstrationProducer());
        Mistake mistake = Assert.Single(
            build.Run(content.Path, bundles.Path).Mistakes, each => each.Text.Contains("An earlier row has"));
        Assert.Equal(($"Assets/ZanraGame/Res/Tables/{name}", 3), (mistake.File, mistake.Line));
    }

    private static IEnumerable<string> Check(string dishes, string drinks)
    {
        using Folder folder = new();
        folder["dishes.csv"] = dishes;
        folder["drinks.csv"] = drinks;
        folder["pictures/soup.png"] = "";
        ContentFolder content = ContentFolder.Read(folder.Path);
        TableImporter importer = new(typeof(TableImporterTests).Assembly);
        return [.. content.Files.SelectMany(file => importer.Import(file, content).Mistakes)
            .Select(mistake => mistake.ToString()).Order()];
    }
}

public enum DishKind
{
    Cold,
    Hot,
}

[Table("dishes.csv")]
public static class DishTable
{
    public sealed class Row
    {
        [Key, Needs("rice")] public string name = "";
        [Cell(2), MemberOf<DishKind>] public string kind = "";
        public float price;
        [List, MemberOf<DishKind>] public string parts = "";
        [Asset("pictures/{0}.png")] public string picture = "";
        [RowOf(typeof(DrinkTable))] public string drink = "";
    }
}

[Table("drinks.csv")]
public static class DrinkTable
{
    public sealed class Row
    {
        [Place] public int number;
        [Key] public string name = "";
        public bool isHot;
    }
}
