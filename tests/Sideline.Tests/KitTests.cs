using System.Numerics;

namespace Sideline.Tests;

/// <summary>
/// What screens are put together with: parameters, flows that share out room, named tweens, rectangles.
/// </summary>
public sealed class KitTests : IDisposable
{
    private const string Part = """
        <Object name="Part">
          <Parameters text="usual" width="50" to="/" call=""/>
          <Place Width="{width}"/>
          <Button Text="{text}"><Clicked if="{call}" to="^{to}" call="{call}"/></Button>
        </Object>
        """;

    private readonly Engine _engine = new();
    private readonly TemplateFiles _files = new() { ["part"] = Part };

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Parameters_pass_through_templates_and_a_path_means_what_its_giver_meant()
    {
        _files["outer"] = """<Use template="part" text="{say}!" to="^{to}" call="Destroy"><Parameters say="" to="/"/></Use>""";
        SceneObject root = Make("""
            <Use template="part"/>
            <Use template="outer" name="Second" say="hey" to="/Victim"/>
            <Object name="Victim"/>
            """);
        Assert.Equal(["usual", "hey!"], root.GetAllInChildren<Button>().Select(button => button.Text));
        root.GetAllInChildren<Button>().ForEach(button => button.Click());
        _engine.Step();
        Assert.Equal(["Part", "Second"], root.Children.ToArray().Select(child => child.Name));
    }

    [Theory]
    [InlineData("""<Use template="part" width="wide"/>""", "is no length")]
    [InlineData("""<Use template="part" widht="5"/>""", "\"width\"")]
    [InlineData("""<Use template="part" call="Nothing"/>""", "has no operation Nothing")]
    public void A_wrong_parameter_is_reported_where_it_was_given(string use, string words)
    {
        _files["screen"] = $"<Object>\n{use}</Object>";
        Mistake mistake = Assert.Single(_files.Read("screen").Mistakes);
        Assert.Equal(("screen", 2), (mistake.File, mistake.Line));
        Assert.Contains(words, mistake.Text);
    }

    [Theory]
    [InlineData("""Width="480" """, """Grow="1" """, """Grow="3" """, "0 100 110 90 210 270")]
    [InlineData("""Width="500" Pack="Centre" """, """Width="40" """, """Width="40" """, "150 100 260 40 310 40")]
    [InlineData("""Hugs="true" At="right" """, """Width="40" X="5" """, """Width="40" Floats="true" """, "1125 100 1240 40 1125 40")]
    public void A_row_shares_out_its_room(string row, string second, string third, string leftsAndWidths)
    {
        SceneObject root = Make($"""
            <Object><Place Flow="Row" Gap="10" {row}/>
              <Object><Place Width="100"/></Object><Object><Place {second}/></Object><Object><Place {third}/></Object>
            </Object>
            """);
        IEnumerable<Box> boxes = root.GetAllInChildren<Place>().Skip(1).Select(place => place.Box);
        Assert.Equal(leftsAndWidths, string.Join(' ', boxes.Select(box => $"{box.X} {box.W}")));
    }

    [Fact]
    public void A_rectangle_reckons_from_pivots_with_y_upward_and_moves_what_fingers_hit()
    {
        SceneObject root = Make("""<Object><Place X="100" Y="60" Width="200" Height="100"/><Touchable/></Object>""");
        PlaceRect rect = PlaceRect.Of(root.Children[0]);
        Assert.Equal(new Vector2(100, -60), rect.AnchoredPosition);
        Assert.Equal(new Vector2(-540, 300), rect.LocalPosition);

        rect.Pivot = new Vector2(0.5f);
        rect.Position = new Vector2(1, 1);
        Assert.Equal(new Vector2(-100, -50), rect.LocalCorners[0]);
        Assert.NotNull(root.Get<Canvas>()!.ControlAt(new Vector2(640 + 72, 360 - 72)));
        Assert.Null(root.Get<Canvas>()!.ControlAt(new Vector2(150, 80)));
    }

    [Fact]
    public void A_declared_tween_outlasts_the_sweep_and_takes_over_from_the_other_of_its_object()
    {
        SceneObject root = Make("""
            <Object><Place/><NamedTween Id="in" FromOpacity="0"/><NamedTween Id="out" Seconds="1" ToOpacity="0"/></Object>
            """);
        Tween.All.KillAll();
        Assert.Equal(1, Tween.All.Restart("out"));
        Assert.Equal(1, Tween.All.Restart("in"));
        Place place = root.GetInChildren<Place>()!;
        Assert.Equal(0, place.Opacity);
        for (int i = 0; i < 30; i++)
        {
            _engine.Step();
        }

        Assert.Equal(1, place.Opacity);
        root.DestroyNow();
        Assert.Empty(Tween.All.Find("in"));
    }

    [Theory]
    [InlineData("""<NamedTween Id="come"/>""", 0)]
    [InlineData("""<NamedTween Id="came"/>""", 1)]
    [InlineData("""<NamedTween Id="come"/><Object><NamedTween Id="come"/></Object>""", 1)]
    public void The_build_wants_each_tween_that_a_view_restarts_exactly_once(string tweens, int mistakes)
    {
        _files["view"] = $"<Object><Restarter/>{tweens}</Object>";
        TemplateReader reader = new(_files, new ComponentCatalog(typeof(Restarter).Assembly), new AnyName());
        Assert.Equal(mistakes, reader.Read("view").Mistakes.Count);
    }

    [Theory]
    [InlineData(3440, 1440, 660, 276)]
    [InlineData(1280, 1024, 465, 372)]
    public void A_picture_of_another_shape_is_as_large_as_its_place_allows(int width, int height, int widest, int highest)
    {
        Box room = new(10, 20, 660, 372);
        Box shown = room.Fit(width, height);
        Assert.Equal((widest, highest), ((int)MathF.Round(shown.W), (int)MathF.Round(shown.H)));
        Assert.Equal(room.Centre, shown.Centre);
    }

    private SceneObject Make(string inside)
    {
        _files["screen"] = $"<Object><Canvas/>{inside}</Object>";
        SceneObject root = _files.Read("screen").OrThrow().Copy();
        root.Get<Canvas>()!.LayOut();
        return root;
    }

    [NeedsTweens("come")]
    public sealed class Restarter : Component;

    private sealed class AnyName : INameCheck
    {
        public string? ProblemOf(NameKind kind, string name) => null;
    }
}
