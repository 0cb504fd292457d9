using Mono.Cecil;

namespace HookWeaver;

/// <summary>
/// What woven code calls: classes of the game's Script room. The references are written by hand, so that nothing has
/// to be resolved and no list of assemblies is needed.
/// </summary>
internal sealed class HookLibrary
{
    public const string Game = "Client";

    private readonly ModuleDefinition _module;
    private readonly TypeReference _calls;
    private readonly ArrayType _values;

    public HookLibrary(ModuleDefinition module)
    {
        _module = module;
        _values = new ArrayType(module.TypeSystem.Object);
        _calls = TypeOf("HookCall");
        Slot = TypeOf("LuaFunction");
        Enter = Method("Enter", _values, Slot, Slot, _values);
    }

    /// <summary>The type of a slot.</summary>
    public TypeReference Slot { get; }

    public MethodReference Enter { get; }

    public MethodReference ResultOf(TypeReference type)
    {
        MethodReference open = Method("Result", _module.TypeSystem.Void, _values, _module.TypeSystem.Int32);
        open.GenericParameters.Add(new GenericParameter("T", open));
        open.ReturnType = open.GenericParameters[0];
        return Close(open, type);
    }

    public MethodReference AssignOf(TypeReference type)
        => Writing(Method("Assign", _module.TypeSystem.Void, _values, _module.TypeSystem.Int32), type);

    /// <summary>What puts a hook's routine in the place of one that gives values of a type.</summary>
    public MethodReference ReplaceOf(TypeReference type)
        => Writing(Method("Replace", _module.TypeSystem.Boolean, _values), type);

    private static GenericInstanceMethod Writing(MethodReference open, TypeReference type)
    {
        open.GenericParameters.Add(new GenericParameter("T", open));
        open.Parameters.Add(new ParameterDefinition(new ByReferenceType(open.GenericParameters[0])));
        return Close(open, type);
    }

    private static GenericInstanceMethod Close(MethodReference open, TypeReference type)
        => new(open) { GenericArguments = { type.WithoutModifiers() } };

    private TypeReference TypeOf(string name) => _module.GetType(name)
        ?? new TypeReference("", name, _module, _module.AssemblyReferences.Single(reference => reference.Name == Game));

    private MethodReference Method(string name, TypeReference result, params TypeReference[] parameters)
    {
        MethodReference method = new(name, result, _calls);
        foreach (TypeReference parameter in parameters)
        {
            method.Parameters.Add(new ParameterDefinition(parameter));
        }

        return method;
    }
}
