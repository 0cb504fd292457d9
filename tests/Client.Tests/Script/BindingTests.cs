/*
 * Drives the bridge between Lua and the program's types from both sides. xunit builds the class
 * anew for each test, so each has its own ScriptGame, with the globals S, s and Day set by the
 * constructor and the game ended by Dispose. Do runs a piece of script and hands back its result,
 * while Say gives the results as one text that the tests compare. Where leaks matter, the tests
 * also look at the Lua stack's top and at the count of held values.
 */
using System.Runtime.CompilerServices;
using Sideline;
using Sideline.Tests;

public sealed class BindingTests : IDisposable
{
    private readonly ScriptGame _game = new();

    /// <summary>
    /// These are globals because each later Do or Say is a chunk of its own and would not see
    /// locals.
    /// </summary>
    public BindingTests() => _game.Do("S = import 'Specimen' s = S('one') Day = import 'System.DayOfWeek'");

    /// <summary>
    /// Results are joined by commas, and "fails" is expected where the script must raise an error.
    /// Lists keep the program's count from zero: after Add the length is 3, and index 1 is the
    /// second element. Twice applies its function two times, so 2 becomes 6 and then 18. The row
    /// with deep recurses through the program and must end as a script error, since .NET cannot
    /// catch a stack overflow and the whole test process would die.
    /// </summary>
    [Theory]
    [InlineData("s.Name = '篮球' return s.Name, S().Name, S.Most", "篮球,plain,7")]
    [InlineData("S.Count = 3 return S.Count", "3")]
    [InlineData(
        "return S.Pick(1), S.Pick(1.5), S.Pick('1'), S.Pick(s), S.Pick(s, 5)",
        "int,float,text,specimen 2,specimen 5")]
    [InlineData("return S.Join('a'), S.Join('a', 1, 2)", "a,a12")]
    [InlineData("return S.Halve(7)", "false,3")]
    [InlineData("return S.Twice(function(n) return n * 3 end, 2)", "18")]
    [InlineData("return S.NameOf(S, 1)", "Specimen1")]
    [InlineData("return s.Day == Day.Monday, ({ [Day.Monday] = 1 })[s.Day], S.Kind.Tall", "true,1,Tall")]
    [InlineData("s.Day = 5 return s.Day", "Friday")]
    [InlineData("s.Place = Vector3.New(1, 2) * 2 return s.Place + Vector3.New(0, 0, 1)", "(2, 4, 1)")]
    [InlineData("s.Numbers[1] = 9 s.Numbers:Add(1) return #s.Numbers, s.Numbers[0], s.Numbers[1]", "3,4,9")]
    [InlineData(
        "s.Numbers = { 1, 2, 3 } local sum = 0 for _, n in each(s.Numbers) do sum = sum + n end return sum",
        "6")]
    [InlineData("s.Other = s return rawequal(s.Other, s)", "true")]
    [InlineData(
        "local O = import 'SceneObject' local a = O('a') O('b', a) return a:Find('b').Name, #a.Children",
        "b,1")]
    [InlineData(
        "local a = import('SceneObject')('a') local t = a.Transform a:DestroyNow() return alive(a), t.Object",
        "false,nil")]
    [InlineData("return coroutine.wrap(function() return S.Twice(function(n) return n + 1 end, 1) end)()", "3")]
    [InlineData("return cjson.decode('[3]')[1], bit.band(6, 3), newproxy, (pcall(require, 'ffi'))", "3,2,nil,false")]
    [InlineData("return s.Nmae", "fails")]
    [InlineData("s.Fixed = 2", "fails")]
    [InlineData("s.Other = 2", "fails")]
    [InlineData("return s.ToString(io.stdout)", "fails")]
    [InlineData("return S.Pick(true)", "fails")]
    [InlineData("return import 'Nobody'", "fails")]
    [InlineData("local function deep() S.Run(deep) end deep()", "fails")]
    public void Scripts_reach_the_program(string code, string expected) => Assert.Equal(expected, _game.Say(code));

    [Fact]
    public void An_error_crosses_script_program_script_with_its_traceback_and_leaves_the_stack_alone()
    {
        // Outer enters the program through S.Run, which calls back into script, where Inner enters
        // the program again and throws.
        _game.Do("function Inner() S.Throw() end function Outer() S.Run(function() Inner() end) end");
        LuaScriptException error = Assert.Throws<LuaScriptException>(
            () => LuaScriptMgr.Current.CallLuaFunction("Outer"));
        Assert.Contains("from the host", error.Message);
        Assert.Contains("in function 'Inner'", error.Message);
        // A failed call has to take off all it pushed; otherwise each error would leave the stack
        // a little fuller.
        Assert.Equal(0, _game.State.L.Top);

        // Reading a key can run script through __index, so even a plain lookup from the program
        // must turn a Lua error into an exception.
        LuaTable strict = (LuaTable)_game.Do("return setmetatable({}, { __index = function() error('no') end })")!;
        Assert.Throws<LuaScriptException>(() => strict["x"]);
        Assert.Throws<LuaScriptException>(() => _game.Do("return +"));
        // The same call that takes source text must refuse these bytes when they are not from a
        // bundle.
        Assert.Throws<LuaScriptException>(() => _game.State.Compile("\u001bLJ\u0002"u8, "bytes", isFromBundle: false));
        Assert.Equal(0, _game.State.L.Top);
    }

    [Fact]
    public void A_missing_function_is_an_error_once_scripts_run()
    {
        LuaScriptMgr scripts = LuaScriptMgr.Current;
        Assert.Equal(
            "cound not find lua function in path: Game.Nothing",
            Assert.Throws<LuaScriptException>(() => scripts.CallLuaFunction("Game.Nothing")).Message);
        Assert.Null(scripts.GetLuaFunction("No.Such.Thing"));
        Assert.Equal(["Lua function No.Such.Thing not exists"], _game.Errors);
        Assert.Null(scripts.CallLuaFunction("Network.Start"));
        // A manager in which no scripts have been started answers null to the very path that threw
        // above.
        Assert.Null(new LuaScriptMgr().CallLuaFunction("Game.Nothing"));
        scripts.Destroy();
    }

    [Fact]
    public void A_script_fills_a_slot_and_the_end_of_its_state_empties_it()
    {
        // With the slot filled, Add gives 4 * 5 + 1 = 21. Once the state is destroyed the method's
        // own sum returns, 4 + 5 = 9; a slot left filled would call into a state that is gone.
        _game.Do("import('Patched').m_Hook_Add = function(self, a, b) return a * b + self.Bonus end");
        Assert.Equal(21, new Patched { Bonus = 1 }.Add(4, 5));
        LuaScriptMgr.Current.Destroy();
        Assert.Equal(9, new Patched().Add(4, 5));
    }

    [Fact]
    public void What_the_program_drops_is_released_at_the_next_frame()
    {
        // Clears what earlier steps dropped, so that the count taken next does not shrink by
        // itself later.
        Settle();
        int before = _game.State.HeldValues;
        MakeTables();
        // Nothing refers to the 50 tables any more, but they count as held until an Update after
        // their collection.
        Assert.Equal(before + 50, _game.State.HeldValues);
        Settle();
        Assert.Equal(before, _game.State.HeldValues);
    }

    [Fact]
    public void The_title_can_be_entered_twice_and_every_event_is_heard_once()
    {
        Quorra.ResourceManager.ChosenLanguage = Ko.Language.ENG;
        _game.Do("heard = ''");
        // Each round registers the listener under the same name, sets a wrong language that Init
        // must put back to ENG, and loads the game's script again. Had both listeners stayed, the
        // message below would make heard "77" and not "7".
        for (int i = 0; i < 2; i++)
        {
            _game.Do(
                "EventManager.AddListener(2007, 'title', function(_, text) heard = heard .. Network.Detail(text).uid "
                    + "end)");
            Ko.LocalUserData.language = Ko.Language.JPN;
            Quorra.ResourceManager.Instance.Init();
            Assert.Equal(Ko.Language.ENG, Ko.LocalUserData.language);
            LuaScriptMgr.Current.CallLuaFunction(LuaEvent.OnGameEnter);
            LuaScriptMgr.Current.DoFile("Logic/Game");
        }

        Quorra.Util.CallMethod("Game", "SocketGetMessage", 2007, """[{"err":0,"detail":{"uid":7,"name":null}}]""");
        Assert.Equal("7", _game.Do("return heard"));
        Assert.Equal(Ko.Language.ENG, Ko.LocalUserData.language);
    }

    [Fact]
    public void A_frame_of_the_scripts_allocates_nothing_and_runs_what_is_due()
    {
        _game.Do(
            "n = 0 Schedule.Every(0.5, 'a', function() n = n + 1 end) Schedule.After(1, 'b', function() n = n + 10 "
                + "end)");
        _game.Run(0.02);
        // The first round also warms up, so that one-time costs such as compiling are over before
        // the second is measured. Its 13 is 10 from the single After and 3 from Every.
        Play();
        Assert.Equal(13.0, _game.Do("return n"));
        Assert.Equal(0, Memory.TakenBy(Play));

        static void Play()
        {
            for (int frame = 0; frame < 100; frame++)
            {
                LuaScriptMgr.Current.Update();
                LuaScriptMgr.Current.CallLuaFunction("Schedule.Update");
            }
        }
    }

    [Fact]
    public void Scrambled_scripts_read_back_and_plain_ones_pass()
    {
        Zanra.Engine.Launcher launcher = Zanra.Engine.Launcher.Inst;
        byte[] code = [.. "return 1 + 1"u8];
        byte[] file = launcher.LuaEncrypt(code);
        // The first 12 bytes are a header, which alone would make the arrays differ, so only the
        // rest is compared.
        Assert.NotEqual(code, file[12..]);
        Assert.Equal(code, launcher.LuaDecrypt(file));
        // Without the header the very same array comes back, and a header with nothing behind it
        // gives an empty one.
        Assert.Same(code, launcher.LuaDecrypt(code));
        Assert.Empty(launcher.LuaDecrypt([.. "Q7Z.@LUAHEAD"u8]));
        // Encrypt gets a copy, so code remains a sound value to compare with even if the argument
        // is changed in place.
        Assert.Equal(code, launcher.Decrypt(launcher.Encrypt([.. code])));
    }

    [Fact]
    public void The_two_slots_that_stand_alone_do_their_own_step()
    {
        // Reset is called with three arguments but its hook hears two, as the slot belongs to a
        // step inside Reset. The fix adds 1 to the angle, which the 61 below includes.
        _game.Do("""
            Define, Mentor = import "Zanra.Define", import "Zanra.MentorBase"
            function Define.m_Fix_InitializeViaLua() Define.BOXOUT_COLLIDE_ANGLE = Define.BOXOUT_COLLIDE_ANGLE + 1 end
            function Mentor.m_Hook_ObserverModeReset(_, isOn, isForced) told = { isOn, isForced } end
            Define.m_CountryCode = Define.CountryCodeEnum.CHN
            thing = import("SceneObject")("Thing")
            thing:Add(Define):InitializeViaLua()
            thing:Add(Mentor):Reset(false, true, true)
            """);
        Assert.Equal("61,false,true", _game.Say("return Define.BOXOUT_COLLIDE_ANGLE, unpack(told)"));
        // InitializeViaLua has a slot for a fix but none for a hook, and naming a missing slot is
        // an error.
        Assert.Equal("fails", _game.Say("Define.m_Hook_InitializeViaLua = print"));
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The order counts: the collection finds dropped values, the wait lets their finalizers
    /// finish, and only then can Update release them all in one go.
    /// </summary>
    private static void Settle()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        LuaScriptMgr.Current.Update();
    }

    /// <summary>
    /// Kept as a call of its own, so that no table stays reachable from the test's stack frame and
    /// survives the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void MakeTables()
    {
        for (int i = 0; i < 50; i++)
        {
            _game.State.NewTable();
        }
    }
}
