using Sideline;

/// <summary>The client without a window, with its real scripts running.</summary>
public sealed class ScriptGame : IDisposable
{
    private readonly TestGame _game = new();

    public ScriptGame()
    {
        Log.Written += Note;
        Engine.ProblemFound += problem => Errors.Add(problem.Error is { } error ? $"{problem.Text} {error.Message}" : problem.Text);
        LuaScriptMgr.Current.Start();
        State = LuaScriptMgr.Current.lua!;
        Do("LuaUtil = import 'LuaUtil'");
    }

    public Engine Engine => _game.Engine;

    public LuaState State { get; }

    /// <summary>The errors that were logged, and the problems that were reported.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>Runs statements, and gives their first result.</summary>
    public object? Do(string code) => State.DoString(code)?[0];

    /// <summary>What statements return, as Lua prints it, with commas between; or "fails".</summary>
    public string Say(string code) => (string)Do($$"""
        local function say(ok, ...)
          if not ok then lastError = ... return "fails" end
          local words = {}
          for i = 1, select("#", ...) do words[i] = tostring((select(i, ...))) end
          return table.concat(words, ",")
        end
        return say(pcall(function() {{code}} end))
        """)!;

    /// <summary>Has a module exist for components to load.</summary>
    public void Define(string module, string code)
    {
        LuaTarget.Preload(LuaScriptMgr.BootModule);
        Do($"debug.getregistry()[{LuaTarget.CacheRegistryIndex}]['{module}'] = function() {code} end");
    }

    /// <summary>An object with a script of its own.</summary>
    public LuaTarget Bind(string code, SceneObject? on = null)
    {
        Define("Trial", code);
        return (on ?? new SceneObject("Trial")).Add<LuaTarget>(target => target.luaFileName = "Trial");
    }

    public void Run(double seconds) => _game.Run(seconds);

    public void Dispose()
    {
        _game.Dispose();
        Log.Written -= Note;
    }

    private void Note(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            Errors.Add(text);
        }
    }
}
