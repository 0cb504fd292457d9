using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Loader;

/// <summary>
/// A game of its own within this process: the engine, the client and the tests, loaded once more, with all their
/// statics. Code is run there by handing over a static lambda; only types of .NET pass between machines.
/// </summary>
internal sealed class Machine
{
    /// <summary>Warming a machine up costs seconds, so they are kept. The first is this context itself.</summary>
    private static readonly List<Machine> s_all = [new(typeof(Machine).Module)];

    private readonly Module _tests;
    private readonly Dictionary<MethodInfo, Delegate> _twins = [];

    private Machine(Module tests) => _tests = tests;

    public static Machine Number(int number)
    {
        while (s_all.Count <= number)
        {
            s_all.Add(new Machine(
                new Context().LoadFromAssemblyName(typeof(Machine).Assembly.GetName()).ManifestModule));
        }

        return s_all[number];
    }

    public void Do(Action work) => TwinOf(work)();

    public void Do<TWith>(TWith with, Action<TWith> work) => TwinOf(work)(with);

    public T Ask<T>(Func<T> question) => TwinOf(question)();

    public T Ask<TWith, T>(TWith with, Func<TWith, T> question) => TwinOf(question)(with);

    private T TwinOf<T>(T code)
        where T : Delegate
    {
        if (!_twins.TryGetValue(code.Method, out Delegate? twin))
        {
            MethodInfo method = Assert.IsAssignableFrom<MethodInfo>(_tests.ResolveMethod(code.Method.MetadataToken));
            object? target = method.IsStatic ? null : RuntimeHelpers.GetUninitializedObject(method.DeclaringType!);
            twin = _twins[code.Method] = method.CreateDelegate<T>(target);
        }

        return (T)twin;
    }

    private sealed class Context : AssemblyLoadContext
    {
        protected override Assembly? Load(AssemblyName name) => name.Name is "Sideline" or "Client" or "Client.Tests"
            ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll"))
            : null;
    }
}
