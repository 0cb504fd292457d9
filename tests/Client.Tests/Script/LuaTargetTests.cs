/*
 * Exercises LuaTarget, the component that ties a scene object to a Lua module, against a live
 * ScriptGame. A test first defines the module "Trial" and then attaches a LuaTarget to it, through
 * ScriptGame.Bind or by copying a template that names the module. Outcomes are read back from Lua
 * globals, from the errors the game collected and from counters of the Lua state. xUnit makes a
 * new instance for each case, so every case starts with its own game, which Dispose ends.
 */
using System.Numerics;
using Sideline;

public sealed class LuaTargetTests : IDisposable
{
    /// <summary>
    /// The name "speed" comes twice on purpose: the later item wins, so the script sees 1.5 and not
    /// 9. "Ok; Title" becomes an array that Lua indexes from 0, which makes args.all[1] the Title
    /// object.
    /// </summary>
    private const string Screen = """
        <Object name="Screen">
          <LuaTarget luaFileName="Trial">
            <values>
              <Item name="ok" object="Ok" />
              <Item name="title" component="Title:Label" />
              <Item name="speed" number="9" />
              <Item name="speed" number="1.5" />
              <Item name="language" member="Ko.Language.ENG" />
              <Item name="all" objects="Ok; Title" />
            </values>
          </LuaTarget>
          <Object name="Ok"><Button /></Object>
          <Object name="Title"><Label /></Object>
        </Object>
        """;

    /// <summary>
    /// OnCreated ties the screen to a click, to a global event and to a repeating schedule, which
    /// are the ties that must not keep a closed screen alive. The global pings stays nil until a
    /// listener runs.
    /// </summary>
    private const string Script = """
        local Screen = Behaviour()
        function Screen:OnCreated()
          self.args.target:AddClick(self.args.ok, self.OnOk)
          EventManager.AddListener("Ping", self, function() pings = (pings or 0) + 1 end)
          Schedule.Every(100, self, self.OnOk)
        end
        function Screen:OnOk()
          local args = self.args
          args.title.Text = args.speed .. " " .. tostring(args.language) .. " " .. args.all[1].Name
        end
        return Screen
        """;

    private readonly ScriptGame _game = new();

    [Fact]
    public void A_template_gives_its_script_values_and_a_click_reaches_it()
    {
        _game.Define("Trial", Script);
        // The copy of a copy is tested, so the values must survive being copied from a live object
        // and must point to the new copy's own Ok and Title.
        SceneObject screen = Read(Screen).OrThrow().Copy().Copy();
        screen.Find("Ok")!.Get<Button>()!.Click();
        Assert.Equal("1.5 ENG Title", screen.Find("Title")!.Get<Label>()!.Text);
        Assert.Empty(_game.Errors);
        // An enum member that cannot be resolved and an attribute that is not known for an item
        // are both collected in Mistakes; Read itself does not throw.
        Assert.NotEmpty(Read(Screen.Replace("Language.ENG", "Language.ELF")).Mistakes);
        Assert.NotEmpty(Read(Screen.Replace("number=", "integer=")).Mistakes);
    }

    [Fact]
    public void A_screen_that_is_opened_and_closed_200_times_leaves_nothing_behind()
    {
        _game.Define("Trial", Script);
        Template template = Read(Screen).OrThrow();
        (int, int) first = OpenAndClose(template, 1);
        // The baseline is taken after one round, so what the first opening loads once and keeps
        // does not count. Another 200 rounds must end with the very same pair of counts.
        Assert.Equal(first, OpenAndClose(template, 200));
        LuaScriptMgr.Current.DispatchLuaEvent("Ping");
        // A single listener left over from the closed screens would have set pings to 1 or more.
        Assert.Null(_game.Do("return pings"));
    }

    [Fact]
    public void A_script_takes_the_steps_that_its_own_table_has()
    {
        // OnEnabled is reachable only through __index: HasMethod finds it, yet the step is not
        // run, since steps must not contain "inherited". If self were another table than t, the
        // expression would give false, and joining false to a string raises an error in Lua.
        LuaTarget target = _game.Bind("""
            steps = ""
            local t = setmetatable({}, { __index = { OnEnabled = function() steps = steps .. "inherited " end } })
            for _, name in ipairs { "OnCreated", "OnStart", "OnFrame", "OnDisabled", "OnDestroyed" } do
              t[name] = function(self) steps = steps .. (self == t and name) .. " " end
            end
            return t
            """);
        target.Object.Add<LuaTargetUpdateEvent>(frames => frames.luaTarget = target);
        _game.Engine.Step();
        Assert.True(target.HasMethod("OnEnabled"));
        // DestroyNow has to deliver OnDisabled and OnDestroyed before it returns, because no
        // further step runs before the result is read.
        target.Object.DestroyNow();
        Assert.Equal("OnCreated OnStart OnFrame OnDisabled OnDestroyed ", _game.Do("return steps"));
    }

    [Theory]
    [InlineData("", "error occurred while load file: Trial, error: lua script file returns nothing: ")]
    [InlineData("return 3", "error occurred while load file: Trial, error: lua target unsupport: number")]
    [InlineData("error('broken')", "stack traceback")]
    public void A_module_that_gives_no_table_is_logged_and_its_object_lives_on(string code, string said)
    {
        LuaTarget target = _game.Bind(code);
        // Assert.Single also demands that the failed load is logged once and not repeated.
        Assert.Contains(said, Assert.Single(_game.Errors));
        // Calling into a target whose module failed gives null instead of throwing, and logs a
        // second error, which is why the next line looks at the last one.
        Assert.Null(target.InvokeLuaMethod("Open"));
        Assert.Equal("lua file Trial not initialized when invoke method Open", _game.Errors[^1]);
    }

    [Fact]
    public void Calls_give_results_and_what_was_passed_outlives_the_script_for_others()
    {
        // Keep ignores its first argument, the script's table, and stores the second in a global.
        // Fail is Lua's own error function, so calling it raises.
        LuaTarget target = _game.Bind(
            "return { Keep = function(_, it) kept = it return it.Name, 2 end, Fail = error }");
        Specimen shared = new("shared");
        // Several Lua results arrive as one array, with numbers as doubles: 2 becomes 2.0.
        Assert.Equal(["shared", 2.0], target.InvokeLuaMethod("Keep", shared));
        Assert.Throws<LuaScriptException>(() => target.InvokeLuaAction("Fail"));
        Assert.Null(target.InvokeLuaMethod("Open"));
        // Only the missing method is logged. The error raised by Fail went to the caller as an
        // exception and left no entry.
        Assert.Equal(["cannot find lua method [Open] in script Trial"], _game.Errors);
        target.DestroyNow();
        Assert.Equal(shared.Name, _game.Do("return kept.Name"));
        // An empty stack shows that each call above, the failing one included, took off what it
        // had pushed.
        Assert.Equal(0, _game.State.L.Top);
    }

    [Fact]
    public void Values_are_stored_in_four_arrays()
    {
        LuaTarget target = _game.Bind("return {}");
        target.valueMap = new() { ["a"] = 1.5f, ["b"] = true, ["none"] = null, ["c"] = "x" };
        // The names come first and the text value "x" after them; the entry whose value is null is
        // dropped together with its name.
        Assert.Equal("a b c x", string.Join(' ', target.storedStrings));
        Assert.Equal([0, 1, 1, 2], target.storedIndex);
        Assert.Equal([1.5f], target.storedSingle);

        Dictionary<string, object?> all = new()
        {
            ["box"] = new Bounds(new Vector3(1, 2, 3), new Vector3(4, 5, 6)),
            ["targets"] = new LuaTarget?[] { target, null },
            ["days"] = new[] { DayOfWeek.Friday },
            ["colour"] = new Color(1, 0, 0.5f),
        };
        target.valueMap = all;
        // A Bounds is stored axis by axis and not vector by vector: 1 and 4 for x, 2 and 5 for y,
        // 3 and 6 for z.
        Assert.Equal([1, 4, 2, 5, 3, 6], target.storedSingle[..6]);
        // Reading the map rebuilds it from the arrays. A null inside an array survives this,
        // unlike a null that is itself a value.
        Assert.Equal(all, target.valueMap);

        // One value of a type that cannot be stored, here an int, costs the whole map: the float
        // beside it is not read back either.
        target.valueMap = new() { ["a"] = 1f, ["whole"] = 1 };
        Assert.Empty(target.valueMap);
        Assert.Equal(["Error Loading Values in Trial"], _game.Errors);
    }

    /// <summary>
    /// The first string names the type and the rest can add descriptors: min and max together make
    /// one, min alone makes none. An unknown name gives a null type.
    /// </summary>
    [Theory]
    [InlineData("{ 'Number', min = 0, max = 10 }", typeof(float), 1)]
    [InlineData("{ 'Number', min = 0 }", typeof(float), 0)]
    [InlineData("{ 'Array', 'String', style = 'list' }", typeof(string[]), 1)]
    [InlineData("{ 'Label[]' }", typeof(Label[]), 0)]
    [InlineData("{ 'Nothing' }", null, 0)]
    public void Declarations_name_types(string declaration, Type? type, int descriptors)
    {
        _game.State.Push(_game.Do("return " + declaration));
        Assert.Equal(type, LuaTarget.GetLuaValue(_game.State, out List<LuaTarget.Descriptor> found));
        Assert.Equal(descriptors, found.Count);
    }

    [Fact]
    public void Tables_can_be_numbered_and_handed_over_for_their_end()
    {
        _game.State.Push(_game.Do("return { OnDestroyed = function() ended = true end }"));
        // The table is pushed once and numbered twice, so Ref leaves it on the stack. The numbers
        // are independent: releasing 1 leaves the table reachable through 2.
        Assert.Equal((1, 2), (LuaTargetRef.Ref(_game.State), LuaTargetRef.Ref(_game.State)));
        LuaTargetRef.UnRef(_game.State, 1);
        Assert.Null(LuaTargetRef.GetTable(_game.State, 1));
        LuaTargetReleaseQueue.PushTable(LuaTargetRef.GetTable(_game.State, 2));
        LuaTargetReleaseQueue.Update();
        Assert.Equal(true, _game.Do("return ended"));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The catalogue is built from the assembly that holds LuaTarget, so the element names in the
    /// text are matched against that assembly's components.
    /// </summary>
    private static TemplateReading Read(string text)
        => new TemplateReader(
            new OneFile(text), new ComponentCatalog(typeof(LuaTarget).Assembly)).Read("Screen.prefab");

    private (int Values, int Handles) OpenAndClose(Template template, int times)
    {
        for (int i = 0; i < times; i++)
        {
            // Destroy is followed by a step, so each copy's end is carried out before the next one
            // opens.
            template.Copy().Destroy();
            _game.Engine.Step();
        }

        // What one collector frees lets the other go on.
        for (int i = 0; i < 3; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
            LuaScriptMgr.Current.Update();
            _game.Do("collectgarbage()");
        }

        return (_game.State.HeldValues, _game.State.Translator.HandleCount);
    }

    /// <summary>
    /// Answers every path with the same text, so the path passed to Read does not matter.
    /// </summary>
    private sealed class OneFile(string text) : ITemplateFiles
    {
        public IEnumerable<string> Paths => [];

        public bool Has(string path) => true;

        public string ReadText(string path) => text;
    }
}
