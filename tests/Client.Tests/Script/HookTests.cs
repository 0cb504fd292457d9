/*
 * Tests the static m_Hook_ and m_Fix_ fields by filling them through reflection with a Script, a
 * LuaFunction whose body is C#, so that no Lua code is needed. A filled slot is called with the
 * object first and the method's arguments after it. Fill serves scripts with one result and
 * FillAll those with several. Slots are static and outlive the test object, so Dispose empties
 * those of Patched after each test.
 */
using System.Collections;
using System.Reflection;

/// <summary>
/// The slots are woven into the game after compilation, so a real class of the game shows that they are there.
/// </summary>
public sealed class HookTests : IDisposable
{
    private readonly Patched _patched = new();

    [Fact]
    public void A_hook_replaces_the_method_and_a_fix_only_precedes_it()
    {
        Assert.Equal(3, _patched.Add(1, 2));
        // The fix sets Bonus to 10 * 1, and the method still runs: 10 + 1 + 2 = 13.
        Fill("m_Fix_Add", arguments => _patched.Bonus = 10 * (int)arguments[1]!);
        Assert.Equal(13, _patched.Add(1, 2));

        object?[]? given = null;
        // The tuple lets one expression both keep the arguments and return 6.5, which the int
        // method turns into 6.
        Fill("m_Hook_Add", arguments => (given = arguments, 6.5).Item2);
        Assert.Equal(6, _patched.Add(4, 5));
        Assert.Equal([_patched, 4, 5], given);

        Fill("m_Hook_Add", null);
        Fill("m_Fix_Add", null);
        _patched.Bonus = 0;
        Assert.Equal(3, _patched.Add(1, 2));
    }

    [Fact]
    public void Overloads_are_numbered_and_written_parameters_take_further_results()
    {
        Fill("m_Hook_Add_1", arguments => $"{arguments.Length}");
        Assert.Equal("2", _patched.Add("a"));
        Assert.Equal(3, _patched.Add(1, 2));

        // The first result is the return value, and the next ones fill the out parameters in
        // order, 7.0 becoming 7. The fourth has no place to go and is ignored.
        FillAll("m_Hook_TrySplit", arguments => [true, "left", 7.0, arguments.Length]);
        Assert.True(_patched.TrySplit("x", out string first, out int second));
        Assert.Equal(("left", 7), (first, second));
    }

    [Fact]
    public void A_derived_class_has_slots_of_its_own_and_a_pinned_overload_keeps_its_number()
    {
        PatchedHeir heir = new();
        // If the field were missing, nothing would be set and the next assertion would fail.
        // Name(2) shows that the other overload is untouched.
        typeof(PatchedHeir).GetField("m_Hook_Name_1")?.SetValue(null, new Script(_ => ["hooked"]));
        Assert.Equal(("hooked", "heir 2"), (heir.Name(), heir.Name(2)));
        Assert.Null(typeof(Zanra.Engine.PatchMgr).GetField("m_Hook_GenPatchedDict"));
    }

    [Fact]
    public void A_new_game_begins_with_empty_slots()
    {
        FieldInfo slot = typeof(Zanra.Layup).GetField("m_Hook_GetShootPercent")!;
        slot.SetValue(null, new Script(_ => [0.75]));
        using TestGame game = new();
        Assert.Null(slot.GetValue(null));
    }

    [Fact]
    public void A_routine_asks_at_its_first_step()
    {
        // The routine is made before the slot is filled, yet the hook is found, because an
        // iterator's body starts only at the first MoveNext. The hook's result, 3, is no routine,
        // so the iteration ends at once.
        IEnumerator routine = _patched.Count(3);
        object? given = null;
        Fill("m_Hook_Count", arguments => given = arguments[1]);
        Assert.False(routine.MoveNext());
        Assert.Equal(3, given);
    }

    [Fact]
    public void A_hook_puts_its_own_routine_in_the_place_of_another()
    {
        // Declared as the interface, the struct enumerator is boxed once, so Same can compare it.
        // It is handed out as a single step, not run through here.
        IEnumerator own = new List<int>().GetEnumerator();
        Fill("m_Hook_Count", _ => own);
        IEnumerator routine = _patched.Count(3);
        Assert.True(routine.MoveNext());
        Assert.Same(own, routine.Current);
        Assert.False(routine.MoveNext());
    }

    /// <summary>
    /// An expected null means that the conversion must throw: 2.5 is cut to 2, but 1e20 does not
    /// fit an int.
    /// </summary>
    [Theory]
    [InlineData(typeof(bool), null, false)]
    [InlineData(typeof(bool), 2.0, true)]
    [InlineData(typeof(int), 2.5, 2)]
    [InlineData(typeof(long), true, 1L)]
    [InlineData(typeof(float), "0.5", 0.5f)]
    [InlineData(typeof(string), null, "")]
    [InlineData(typeof(string), 1.5, "1.5")]
    [InlineData(typeof(DayOfWeek), DayOfWeek.Friday, DayOfWeek.Friday)]
    [InlineData(typeof(DayOfWeek), 5.0, null)]
    [InlineData(typeof(DayOfWeek), null, null)]
    [InlineData(typeof(int), 1e20, null)]
    public void Script_values_become_the_methods_type_or_fail(Type type, object? value, object? expected)
    {
        MethodInfo convert = typeof(ScriptValue).GetMethod(nameof(ScriptValue.To))!.MakeGenericMethod(type);
        if (expected is null)
        {
            // Invoke wraps whatever the method throws in a TargetInvocationException.
            Assert.Throws<TargetInvocationException>(() => convert.Invoke(null, [value]));
        }
        else
        {
            Assert.Equal(expected, convert.Invoke(null, [value]));
        }
    }

    public void Dispose()
    {
        foreach (FieldInfo slot in typeof(Patched).GetFields(BindingFlags.Static | BindingFlags.Public))
        {
            slot.SetValue(null, null);
        }
    }

    /// <summary>
    /// A null script stays null and empties the slot, whereas a script that returns null still
    /// gives one result.
    /// </summary>
    private static void Fill(string slot, Func<object?[], object?>? script)
        => FillAll(slot, script is null ? null : arguments => [script(arguments)]);

    private static void FillAll(string slot, Func<object?[], object?[]>? script)
        => typeof(Patched).GetField(slot)!.SetValue(null, script is null ? null : new Script(script));

    private sealed class Script(Func<object?[], object?[]> body) : LuaFunction
    {
        public override object?[] Call(params object?[] arguments) => body(arguments);
    }
}
