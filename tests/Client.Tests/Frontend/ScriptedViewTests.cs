/*
 * Checks how C# screens and cells pass their steps to a Lua script. The constructor binds the
 * Recorder script, whose functions append their own names to the global heard; a test drives a
 * component and then compares Heard with the steps it expects. xUnit makes a new instance for each
 * test, so heard starts empty, and Dispose fails a test whose script left errors behind.
 */
using Sideline;

/// <summary>Screens and cells whose steps a script takes.</summary>
public sealed class ScriptedViewTests : IDisposable
{
    /// <summary>
    /// Reopen is absent until Learn adds it, and CompareTo returns nothing; both gaps are what
    /// tests below depend on.
    /// </summary>
    private const string Recorder = """
        local View = Behaviour()
        heard = ""
        for _, step in ipairs { "Open", "Close", "OnUpdateUI", "OnClick" } do
          View[step] = function() heard = heard .. step .. " " end
        end
        function View:OnEnable() end
        function View:CompareTo() end
        function View:Learn() View.Reopen = function() heard = heard .. "Reopen " end end
        return View
        """;

    private readonly ScriptGame _game = new();
    private readonly LuaTarget _script;

    public ScriptedViewTests() => _script = _game.Bind(Recorder);

    private string Heard => _game.Say("return heard").Trim();

    public void Dispose()
    {
        Assert.Empty(_game.Errors);
        _game.Dispose();
    }

    [Fact]
    public void A_screen_hands_its_steps_on_and_asks_only_once_for_one_that_the_script_lacks()
    {
        LuaCommonUIBehaviour screen = _script.Object.Add<LuaCommonUIBehaviour>(made => made.target = _script);
        screen.Open();
        screen.Reopen();
        _script.InvokeLuaMethod("Learn");
        // The script has Reopen by now, but the first call found none and that answer is kept, so
        // this call isn't heard.
        screen.Reopen();
        screen.Close();
        Assert.Equal("Open Close", Heard);
    }

    [Fact]
    public void A_cell_without_an_item_leaves_its_script_alone()
    {
        LuaCommonSlot cell = _script.Object.Add<LuaCommonSlot>(made => made.luaTarget = _script);
        // No luaTable is set yet, which is what makes the cell skip OnUpdateUI.
        cell.UpdateUI();
        Assert.Equal("", Heard);
        cell.luaTable = _game.Do("return {}");
        cell.UpdateUI();
        cell.Get<Touchable>()!.Clicked.Raise();
        Assert.Equal("OnUpdateUI OnClick", Heard);
    }

    [Fact]
    public void Cells_are_equal_when_their_script_has_no_opinion()
        => Assert.Equal(0, _script.Object.Add<LuaCenterViewCell>(made => made.luaTarget = _script).CompareTo(null));
}
