using Sideline.ContentBuilder;

namespace Sideline.Tests;

/// <summary>What follows from a player's line in the roster.</summary>
public sealed class RosterTests
{
    private const string Titles = "id,name,chinese,sex,position,dunknLayup,near,middle,threepoint,steal,block,rebound,power,"
        + "dribble,pass,jump,run,vimorGauge,vimorRecovery,ease,role,dunks,after threes,after dunks,head,second look,"
        + "second bonuses,best at,weak at";

    private const string Moss = "14,Moss,苔藓,man,C,63,67,38,12,20,68,86,82,20,38,44,22,44,30,4,5,50|25|0,"
        + "wave|bow,cool,7,,rebound|power,\"rebounds, strength\",speed";

    private const string Tables = "Assets/ZanraGame/Res/Tables/";

    private readonly Dictionary<string, string> _files = new()
    {
        ["Roster/players.csv"] = $"{Titles}\n{Moss}\n",
        ["Looks/moss.look"] = "print MOSS 4\nbody CT\nheight 2.11\noutfit b\neffect leaves\n",
        ["Economy/player_prices.csv"] = "for,price\nease 4,coin:1500\nlook,cash:90\n",
        [Tables + "vimor.csv"] = "index,characterID,charBehavID\n22,14,115\n",
        ["Drawings/specialmoves.txt"] = "skill_115.png  icon=rebound:1",
    };

    [Theory]
    [InlineData("Economy/characters.csv", "14,coin:1500,4,5")]
    [InlineData("Economy/looks.csv", "1114,cash:90")]
    [InlineData("Economy/heads.csv", "1,7,0")]
    [InlineData(Tables + "charset.csv", "14,Moss,211,1000,1")]
    [InlineData(Tables + "stat.csv", "s14,4.6,,,82,,,,2.23,,,,,,,,,,,,,,,1.5,20")]
    [InlineData(Tables + "goalceremony.csv", "1028,4,,14,,,\"{celebrate_wave,celebrate_bow}\",Crane")]
    [InlineData(Tables + "modeleffect.csv", "114,fx_item_leaves")]
    public void A_table_gets_the_row_that_it_lacks_and_keeps_what_is_written(string table, string row)
    {
        Assert.Contains(row, Complete(table, "titles\n"));

        string key = row[..row.IndexOf(',', table.EndsWith("heads.csv") ? 2 : 0)];
        Assert.Equal(
            [$"{key},by hand"],
            Complete(table, $"titles\n{key},by hand\n").Where(line => line.StartsWith($"{key},")));
    }

    [Fact]
    public void A_look_is_a_model_with_the_body_and_height_of_its_file_and_has_its_portraits()
    {
        string[] models = [.. Complete("Assets/ZanraShare/Res/Tables/character.csv", "titles\n").Skip(1)];

        Assert.StartsWith("14,14,1,Moss,CT_moss,CT,C,s14,211,1014,", models[0]);
        Assert.StartsWith("114,14,2,Moss,CT_moss_b,CT,C,s14,211,1114,", models[1]);
        Assert.Contains(",7;2|8;2,1,1;500,Assets/ZanraGame/Res/Effects/fx_item_leaves.template;Bip01 Spine2,", models[1]);
        Assert.Contains("Player_1114.png head=assets/zanrashare/res/charactermodels/ct/CT_moss_b.fbx", TextOf("Drawings/roster.txt"));
        Assert.Contains("vimorSkillIcon_moss_00.png panel=disc-glow icon=rebound:1", TextOf("Drawings/roster.txt"));
    }

    [Theory]
    [InlineData(",86,", ",many,", "\"many\" is no rebound")]
    [InlineData("rebound|power", "rebound|height", "\"height\" is no rating")]
    [InlineData(",4,5,", ",1,5,", "no price for \"ease 1\"")]
    [InlineData("14,Moss", "15,Moss", "Moss has no special move")]
    [InlineData("14,Moss", "14,Mossy", "Looks/mossy.look has no body")]
    [InlineData("14,Moss", "14,Old Moss", "\"Old Moss\" is no name")]
    public void A_mistake_is_shown_in_the_players_own_line(string old, string now, string problem)
    {
        _files["Economy/characters.csv"] = _files["Assets/ZanraShare/Res/Tables/character.csv"] = "titles\n";
        _files["Roster/players.csv"] = _files["Roster/players.csv"].Replace(old, now);

        MistakeException error = Assert.Throws<MistakeException>(Roster);

        Assert.StartsWith("Roster/players.csv(2,1)", error.Message);
        Assert.Contains(problem, error.Message);
    }

    [Theory]
    [InlineData("15,Fern", "The head 7 of Fern belongs to Moss")]
    [InlineData("14,Fern", "The id 14 of Fern belongs to Moss")]
    [InlineData("114,Fern", "The look 114 of Fern belongs to Moss")]
    public void What_is_somebodys_own_nobody_else_can_have(string player, string problem)
    {
        _files["Roster/players.csv"] += Moss.Replace("14,Moss", player) + "\n";
        _files["Looks/fern.look"] = _files["Looks/moss.look"];

        Assert.StartsWith($"Roster/players.csv(3,1): error: {problem}", Assert.Throws<MistakeException>(Roster).Message);
    }

    [Fact]
    public void What_is_wrong_with_a_row_is_said_where_somebody_wrote_it()
    {
        const string table = "Economy/characters.csv";
        _files[table] = "titles\n99,by hand\n";
        RosterFiles roster = Roster();

        Assert.Equal(("Roster/players.csv", 2), PlaceOf(2));
        Assert.Equal((table, 2), PlaceOf(3));
        Assert.Equal((table, 1), PlaceOf(1));

        (string File, int Line) PlaceOf(int line)
            => roster.Place(new Mistake(table, line, 1, "")) is var mistake ? (mistake.File, mistake.Line) : default;
    }

    [Theory]
    [InlineData("skinname_1114", null)]
    [InlineData("skinname_1113", "\"skinname_1114\"")]
    public void Everybody_needs_his_texts(string look, string? problem)
    {
        _files["Assets/ZanraShare/Res/Tables/LocalizedList.csv"] = string.Concat(
            $"playername_14 nickname_14 HeroTale1014 PLAYCHAT_14 {look}".Split(' ').Select(key => $"{key},,A,B,,\n"));

        Mistake[] mistakes = [.. RosterFiles.Check(Written(), Written())];

        Assert.Equal(problem is null ? 0 : 1, mistakes.Length);
        Assert.All(mistakes, mistake => Assert.Contains(problem!, mistake.Text));
    }

    private string[] Complete(string table, string written)
    {
        _files[table] = written;
        return TextOf(table).Split('\n', StringSplitOptions.RemoveEmptyEntries);
    }

    private string TextOf(string file) => Roster().Completed.ReadText(file)!;

    private RosterFiles Roster() => new(Written());

    private ContentFolder Written()
        => new(_files.Select(file => new SourceFile(file.Key, System.Text.Encoding.UTF8.GetBytes(file.Value), file.Value)));
}
