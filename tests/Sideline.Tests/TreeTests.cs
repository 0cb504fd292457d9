using System.Numerics;
using Sideline.Trees;

namespace Sideline.Tests;

public sealed class TreeTests : IDisposable
{
    private readonly Engine _engine = new();

    public enum Mood
    {
        Calm,
        Cross,
    }

    /// <summary>Each tick leaves the letters of the deeds that were done, and then its status.</summary>
    [Theory]
    [InlineData("<Do Call=\"Say('a')\"/><Do Call=\"Work('b')\"/><Do Call=\"Say('c')\"/>", "ab~ bc+ ab~")]
    [InlineData("<Selector><Do Call=\"Refuse('a')\"/><Do Call=\"Work('b')\"/><Do Call=\"Say('c')\"/></Selector>",
        "ab~ b+ ab~")]
    [InlineData("<Do Call=\"Refuse('a')\"/><Do Call=\"Say('b')\"/>", "a- a- a-")]
    [InlineData("<Parallel><Do Call=\"Say('a')\"/><Do Call=\"Work('b')\"/></Parallel>", "ab~ ab+ ab~")]
    [InlineData("<Parallel While=\"Ticks isnt 2\"><Do Call=\"Work('a')\"/></Parallel>", "a~ - a+")]
    [InlineData("<If Test=\"Ticks is 1\"><Do Call=\"Work('a')\"/></If>", "a~ a+ -")]
    [InlineData("<Loop While=\"Ticks is 1\"><Do Call=\"Work('a')\"/></Loop>", "a~ a~ +")]
    [InlineData("<Wait Seconds=\"0.15\"/><Do Call=\"Say('a')\"/>", "~ ~ a+")]
    [InlineData("<Selector><Chance Percent=\"0\"><Do Call=\"Say('a')\"/></Chance><Use Tree=\"other\"/></Selector>",
        "o+ o+ o+")]
    public void A_node_that_runs_is_ticked_until_it_ends(string nodes, string story)
    {
        Pupil pupil = Teach(nodes);

        Assert.Equal(story, string.Join(' ', pupil.Step(_engine), pupil.Step(_engine), pupil.Step(_engine)));
    }

    [Theory]
    [InlineData("1 + 2 * 3 is 7 and (1 + 2) * 3 is 9 and 8 / 2 - 1 - 1 is 2")]
    [InlineData("not false and not 1 above 2 and (false or -1 below 0)")]
    [InlineData("Temper is Calm and Temper isnt Cross and Is(Calm)")]
    [InlineData("distance(Place * 2, position(6, 0, 0)) is 8 and toward(Place, position(3, 9, 9), 1).Z is 5")]
    [InlineData("Friend is nobody and MathF.Abs(-2) is 2")]
    public void An_expression_calculates_as_it_reads(string test)
        => Assert.Equal("+", Teach($"<If Test=\"{test}\"/>").Step(_engine));

    [Theory]
    [InlineData("<Do Call=\"Sey('a')\"/>", "Did you mean \"Say\"?")]
    [InlineData("<Do Call=\"Say()\"/>", "does not take 0 arguments")]
    [InlineData("<Do Call=\"Ticks\"/>", "nothing to do")]
    [InlineData("<Do Call=\"DestroyNow()\"/>", "has no \"DestroyNow\"")]
    [InlineData("<If Test=\"Temper is Cros\"/>", "Did you mean \"Cross\"?")]
    [InlineData("<If Test=\"Place above 1\"/>", "don't go together")]
    [InlineData("<If Test=\"(true\"/>", "\")\" is missing")]
    [InlineData("<If Tset=\"true\"/>", "has no \"Tset\"")]
    [InlineData("<Set Name=\"Place\" To=\"1\"/>", "A Vector3 is wanted")]
    [InlineData("<Set Name=\"Ticks + 1\" To=\"1\"/>", "cannot be set")]
    [InlineData("<Selecter/>", "Did you mean \"Selector\"?")]
    [InlineData("<Use Tree=\"main\"/>", "uses itself")]
    [InlineData("<Use Tree=\"none\"/>", "There is no tree")]
    public void A_mistake_is_named_with_its_line(string nodes, string words)
    {
        BehaviourReader reader = new(typeof(Pupil), name => name == "main" ? $"<Tree>\n{nodes}</Tree>" : null);

        reader.Check("main");

        Mistake mistake = Assert.Single(reader.Mistakes);
        Assert.Contains(words, mistake.Text);
        Assert.Equal(2, mistake.Line);
    }

    [Fact]
    public void An_agent_that_rests_keeps_its_place_and_one_that_is_reset_begins_again()
    {
        Pupil pupil = Teach("<Do Call=\"Say('a')\"/><Wait Seconds=\"9\"/>");
        pupil.Step(_engine);

        pupil.IsActive = false;
        Assert.Equal(Status.Invalid, pupil.Tick());
        pupil.IsActive = true;
        Assert.Equal("~", pupil.Step(_engine));
        pupil.ResetTree();
        Assert.Equal("a~", pupil.Step(_engine));
    }

    [Fact]
    public void A_tick_allocates_nothing()
    {
        Pupil pupil =
            Teach("<Chance Percent=\"100\"><Set Name=\"Place\" To=\"toward(Place, -Place, 1)\"/><If Test=\"Is(Calm)\"/></Chance>");
        pupil.Tick();

        Assert.Equal(0, Memory.TakenBy(() => pupil.Tick()));
    }

    [Fact]
    public void A_way_over_a_grid_leads_through_the_gap_in_a_wall_or_nowhere()
    {
        byte[,] costs = { { 1, 1, 1 }, { 0, 0, 1 }, { 1, 1, 1 } };

        Assert.Equal([new(2, 0), new(2, 1), new(1, 2), new(0, 1), new(0, 0)],
            GridSearch.Find(costs, new(0, 0), new(2, 0), 2, 100));
        costs[1, 2] = 0;
        Assert.Null(GridSearch.Find(costs, new(0, 0), new(2, 0), 2, 100));
    }

    public void Dispose() => _engine.Dispose();

    private static Pupil Teach(string nodes)
    {
        Pupil pupil = new SceneObject("Pupil").Add<Pupil>();
        Assert.True(pupil.Learn(nodes));
        return pupil;
    }

    [Asks(typeof(MathF))]
    public sealed class Pupil : Agent
    {
        private string _said = "";
        private bool _isWorking;

        public int Ticks { get; private set; }

        public Mood Temper { get; set; }

        public Vector3 Place { get; set; } = new(3, 0, 4);

        public Pupil? Friend { get; set; }

        public bool Is(Mood mood) => Temper == mood;

        public void Say(string word) => _said += word;

        public bool Refuse(string word) => (_said += word).Length == 0;

        /// <summary>Takes two ticks.</summary>
        public Status Work(string word)
        {
            Say(word);
            _isWorking = !_isWorking;
            return _isWorking ? Status.Running : Status.Success;
        }

        internal bool Learn(string nodes)
        {
            Workspace = name => name == "main" ? $"<Tree>{nodes}</Tree>" : "<Tree><Do Call=\"Say('o')\"/></Tree>";
            return LoadTree("main");
        }

        internal string Step(Engine engine)
        {
            _said = "";
            Ticks++;
            engine.Step(0.1);
            Status status = Tick();
            return _said + "?+-~"[(int)status];
        }
    }
}
