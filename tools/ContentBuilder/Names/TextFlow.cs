using System.Reflection;
using System.Reflection.Emit;

namespace Sideline.ContentBuilder;

/// <summary>
/// Plays a compiled method without its values, and notes where the texts go that it has written out or been given.
/// </summary>
internal sealed class TextFlow(MethodBase method)
{
    private static readonly HashSet<Source> s_unknown = [];

    private readonly List<(Source From, Place To)> _found = [];
    private readonly Dictionary<int, HashSet<Source>> _locals = [];
    private readonly Dictionary<int, Stack<HashSet<Source>>> _atTargets = [];
    private readonly Type[]? _ofType = method.DeclaringType?.GetGenericArguments();
    private readonly Type[]? _ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;

    private Stack<HashSet<Source>> _stack = new();

    public IEnumerable<(Source From, Place To)> Follow()
    {
        foreach (Instruction step in Instruction.AllOf(method))
        {
            Arrive(step.At);
            Play(step);
        }

        return _found;
    }

    /// <summary>Two ways that meet bring either's texts.</summary>
    private void Arrive(int at)
    {
        if (_atTargets.TryGetValue(at, out Stack<HashSet<Source>>? other))
        {
            _stack = new(_stack.Count == other.Count
                ? _stack.Zip(other, (one, two) => one.Union(two).ToHashSet()).Reverse()
                : other.Reverse());
        }
    }

    private void Play(Instruction step)
    {
        OpCode code = step.Code;
        if (code == OpCodes.Ldstr)
        {
            _stack.Push([new Source(new CodeText(method.Module.ResolveString(step.Token), method, step.At), null)]);
        }
        else if (code == OpCodes.Dup)
        {
            HashSet<Source> top = Pop();
            _stack.Push(top);
            _stack.Push(top);
        }
        else if (NumberOf(step, "ldarg") is { } argument)
        {
            int parameter = argument - (method.IsStatic ? 0 : 1);
            _stack.Push(parameter >= 0
                ? From(method, parameter, method.GetParameters()[parameter].ParameterType)
                : s_unknown);
        }
        else if (NumberOf(step, "ldloc") is { } read)
        {
            _stack.Push(_locals.GetValueOrDefault(read, s_unknown));
        }
        else if (NumberOf(step, "stloc") is { } written)
        {
            _locals[written] = [.. _locals.GetValueOrDefault(written, s_unknown), .. Pop()];
        }
        else if (code == OpCodes.Stfld || code == OpCodes.Stsfld)
        {
            Hand(Pop(), () => new(FieldOf(step), 0));
            Pop(code == OpCodes.Stfld ? 1 : 0);
        }
        else if (code == OpCodes.Ldfld || code == OpCodes.Ldsfld)
        {
            Pop(code == OpCodes.Ldfld ? 1 : 0);
            FieldInfo field = FieldOf(step);
            _stack.Push(From(field, 0, field.FieldType));
        }
        else if (code == OpCodes.Ret && method is MethodInfo { ReturnType: var result } && result != typeof(void))
        {
            Hand(Pop(), () => new(method, Place.Result));
            Pass(step);
        }
        else if (code.FlowControl == FlowControl.Call && code != OpCodes.Calli)
        {
            Call(step);
        }
        else
        {
            Pass(step);
        }
    }

    private void Call(Instruction step)
    {
        MethodBase called = method.Module.ResolveMethod(step.Token, _ofType, _ofMethod)!;
        ParameterInfo[] parameters = called.GetParameters();
        for (int i = parameters.Length - 1; i >= 0; i--)
        {
            int parameter = i;
            Hand(Pop(), () => new(called, parameter));
        }

        Pop(called.IsStatic || step.Code == OpCodes.Newobj ? 0 : 1);
        if (step.Code == OpCodes.Newobj)
        {
            _stack.Push(s_unknown);
        }
        else if (called is MethodInfo { ReturnType: var type } && type != typeof(void))
        {
            _stack.Push(From(called, Place.Result, type));
        }
    }

    /// <summary>Any other step: takes and brings as many values as the system says.</summary>
    private void Pass(Instruction step)
    {
        Pop(CountOf(step.Code.StackBehaviourPop));
        for (int i = CountOf(step.Code.StackBehaviourPush); i > 0; i--)
        {
            _stack.Push(s_unknown);
        }

        if (step.Code.OperandType is OperandType.InlineBrTarget or OperandType.ShortInlineBrTarget)
        {
            _atTargets[step.Target] = _atTargets.TryGetValue(step.Target, out Stack<HashSet<Source>>? other)
                && other.Count == _stack.Count
                    ? new(_stack.Zip(other, (one, two) => one.Union(two).ToHashSet()).Reverse())
                    : new(_stack.Reverse());
        }

        if (step.Code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw)
        {
            _stack.Clear();
        }
    }

    private void Hand(HashSet<Source> texts, Func<Place> to)
    {
        if (texts.Count > 0)
        {
            Place place = to();
            _found.AddRange(texts.Select(text => (text, place)));
        }
    }

    private FieldInfo FieldOf(Instruction step) => method.Module.ResolveField(step.Token, _ofType, _ofMethod)!;

    private static HashSet<Source> From(MemberInfo member, int parameter, Type type)
        => type == typeof(string) ? [new Source(null, new Place(member, parameter))] : s_unknown;

    private HashSet<Source> Pop() => _stack.TryPop(out HashSet<Source>? top) ? top : s_unknown;

    private void Pop(int count)
    {
        for (; count > 0; count--)
        {
            Pop();
        }
    }

    /// <summary>The number of the variable that a step reads or writes, if it does so: "ldarg.2" has it in its name.</summary>
    private static int? NumberOf(Instruction step, string what)
    {
        string name = step.Code.Name!;
        return !name.StartsWith(what, StringComparison.Ordinal) || name.Contains("arga") || name.Contains("loca") ? null
            : step.Operand.Length == 1 ? step.Operand.Span[0]
            : step.Operand.Length == 2 ? BitConverter.ToUInt16(step.Operand.Span)
            : name[^1] - '0';
    }

    private static int CountOf(StackBehaviour behaviour) => behaviour switch
    {
        StackBehaviour.Pop0 or StackBehaviour.Push0 or StackBehaviour.Varpop or StackBehaviour.Varpush => 0,
        StackBehaviour.Popref_popi_popi or StackBehaviour.Popref_popi_popi8 or StackBehaviour.Popref_popi_popr4
            or StackBehaviour.Popref_popi_popr8 or StackBehaviour.Popref_popi_popref or StackBehaviour.Popi_popi_popi
            or StackBehaviour.Popref_popi_pop1 => 3,
        StackBehaviour.Pop1 or StackBehaviour.Popi or StackBehaviour.Popref or StackBehaviour.Push1 or StackBehaviour.Pushi
            or StackBehaviour.Pushi8 or StackBehaviour.Pushr4 or StackBehaviour.Pushr8 or StackBehaviour.Pushref => 1,
        _ => 2,
    };

    /// <summary>A text that the method has written out, or the place that it has it from.</summary>
    public readonly record struct Source(CodeText? Text, Place? Place);

    /// <summary>
    /// Where a text can come from or go to: a field, a parameter of a method, or its <see cref="Result"/>.
    /// </summary>
    public readonly record struct Place(MemberInfo Member, int Parameter)
    {
        public const int Result = -1;

        /// <summary>What the place takes the names of, if it is marked.</summary>
        public NameKind? Mark => (Member switch
        {
            MethodBase method when method.GetParameters().ElementAtOrDefault(Parameter) is { } parameter
                && parameter.GetCustomAttribute<NamesAttribute>() is { } mark => mark,
            MethodInfo { IsSpecialName: true } setter
                => setter.DeclaringType!.GetProperties(CodeText.Own)
                    .FirstOrDefault(property => property.SetMethod == setter)?.GetCustomAttribute<NamesAttribute>(),
            FieldInfo setting => setting.GetCustomAttribute<NamesAttribute>(),
            _ => null,
        })?.Kind;
    }
}
