using Mono.Cecil;
using Mono.Cecil.Cil;

namespace HookWeaver;

/// <summary>Writes the test of a method's slots to the top of its body.</summary>
internal sealed class Prologue(ModuleDefinition module, HookLibrary library, SlotPair slots)
{
    // No source line: steppers and coverage pass over it.
    private const int HiddenLine = 0xfeefee;

    /// <summary>
    /// By-reference parameters are left out of the arguments and take further results; a method without a result and
    /// with exactly one of them takes it from the first.
    /// </summary>
    public void Weave(MethodDefinition method)
    {
        List<Instruction[]> arguments = [];
        if (!method.IsStatic)
        {
            arguments.Add([Instruction.Create(OpCodes.Ldarg_0)]);
        }

        foreach (ParameterDefinition parameter in method.Parameters.Where(parameter => !IsWritten(parameter)))
        {
            arguments.Add([.. Load(parameter)]);
        }

        Insert(method, [], arguments, TakeResults(method));
    }

    /// <summary>
    /// Routines are woven the same way inside their first step. A routine that the hook returns is waited for instead.
    /// </summary>
    public void WeaveRoutine(MethodDefinition method, TypeDefinition machine)
    {
        List<Instruction[]> arguments = [];
        if (!method.IsStatic)
        {
            arguments.Add(
                LoadKept(method, machine, "<>4__this", method.DeclaringType, Instruction.Create(OpCodes.Ldarg_0)));
        }

        foreach (ParameterDefinition parameter in method.Parameters)
        {
            arguments.Add(LoadKept(method, machine, parameter.Name, parameter.ParameterType,
                Instruction.Create(OpCodes.Ldarg, parameter)));
        }

        FieldDefinition state = machine.Fields.Single(field => field.Name == "<>1__state");
        FieldDefinition current = machine.Fields.Single(field => field.Name == "<>2__current");
        Insert(
            machine.Methods.Single(found => found.Name == "MoveNext"),
            [Instruction.Create(OpCodes.Ldarg_0), Instruction.Create(OpCodes.Ldfld, state)],
            arguments,
            [
                Instruction.Create(OpCodes.Ldarg_0),
                Instruction.Create(OpCodes.Ldflda, current),
                Instruction.Create(OpCodes.Call, library.ReplaceOf(current.FieldType)),
                Instruction.Create(OpCodes.Ldarg_0),
                Instruction.Create(OpCodes.Ldc_I4_M1),
                Instruction.Create(OpCodes.Stfld, state),
                Instruction.Create(OpCodes.Ret),
            ]);
    }

    /// <summary>A parameter that the caller only lends for reading is an argument like any other.</summary>
    private static bool IsWritten(ParameterDefinition parameter)
        => parameter.ParameterType.IsByReference && !parameter.IsIn;

    private static IEnumerable<Instruction> Load(ParameterDefinition parameter)
    {
        TypeReference type = parameter.ParameterType.Target();
        yield return Instruction.Create(OpCodes.Ldarg, parameter);
        if (parameter.ParameterType.WithoutModifiers().IsByReference)
        {
            yield return Instruction.Create(OpCodes.Ldobj, type);
        }

        foreach (Instruction box in type.Boxing())
        {
            yield return box;
        }
    }

    /// <summary>Entered with the results on the stack.</summary>
    private List<Instruction> TakeResults(MethodDefinition method)
    {
        List<Instruction> take = [];
        List<ParameterDefinition> written = [.. method.Parameters.Where(IsWritten)];
        bool isVoid = method.ReturnType.MetadataType == MetadataType.Void;
        int index = isVoid && written.Count == 1 ? 0 : 1;
        foreach (ParameterDefinition parameter in written)
        {
            take.Add(Instruction.Create(OpCodes.Dup));
            take.Add(Instruction.Create(OpCodes.Ldc_I4, index++));
            take.Add(Instruction.Create(OpCodes.Ldarg, parameter));
            take.Add(Instruction.Create(OpCodes.Call, library.AssignOf(parameter.ParameterType.Target())));
        }

        if (isVoid)
        {
            take.Add(Instruction.Create(OpCodes.Pop));
        }
        else
        {
            take.Add(Instruction.Create(OpCodes.Ldc_I4_0));
            take.Add(Instruction.Create(OpCodes.Call, library.ResultOf(method.ReturnType)));
        }

        take.Add(Instruction.Create(OpCodes.Ret));
        return take;
    }

    private Instruction[] LoadKept(
        MethodDefinition method, TypeDefinition machine, string name, TypeReference type, Instruction source)
    {
        FieldDefinition field =
            machine.Fields.FirstOrDefault(found => found.Name == name) ?? Keep(method, machine, name, type, source);
        return [Instruction.Create(OpCodes.Ldarg_0), Instruction.Create(OpCodes.Ldfld, field), .. type.Boxing()];
    }

    /// <summary>
    /// An optimised build keeps only those arguments that the routine's body uses: keeps the others for the hook.
    /// </summary>
    private static FieldDefinition Keep(
        MethodDefinition method, TypeDefinition machine, string name, TypeReference type, Instruction source)
    {
        FieldDefinition field = new(name, FieldAttributes.Public, type);
        machine.Fields.Add(field);
        StoreAfterCreation(method, machine, field, source);

        // An enumerable routine is copied for its second run.
        foreach (MethodDefinition copying in machine.Methods
            .Where(found => found.HasBody && found.Name.EndsWith("GetEnumerator", StringComparison.Ordinal)))
        {
            StoreAfterCreation(
                copying, machine, field, Instruction.Create(OpCodes.Ldarg_0), Instruction.Create(OpCodes.Ldfld, field));
        }

        return field;
    }

    private static void StoreAfterCreation(
        MethodDefinition method, TypeDefinition machine, FieldDefinition field, params Instruction[] source)
    {
        ILProcessor processor = method.Body.GetILProcessor();
        List<Instruction> creations =
        [
            .. method.Body.Instructions.Where(step =>
                step.OpCode == OpCodes.Newobj && ((MethodReference)step.Operand).DeclaringType.Resolve() == machine),
        ];
        foreach (Instruction creation in creations)
        {
            Instruction last = creation;
            foreach (Instruction step in (Instruction[])[Instruction.Create(OpCodes.Dup), .. source,
                Instruction.Create(OpCodes.Stfld, field)])
            {
                processor.InsertAfter(last, step);
                last = step;
            }
        }
    }

    private void Insert(
        MethodDefinition method, Instruction[] onlyIfZero, List<Instruction[]> arguments, List<Instruction> take)
    {
        Instruction body = method.Body.Instructions[0];
        Instruction slow = Instruction.Create(OpCodes.Ldsfld, slots.Hook);
        List<Instruction> code = [.. onlyIfZero];
        if (onlyIfZero.Length > 0)
        {
            code.Add(Instruction.Create(OpCodes.Brtrue, body));
        }

        code.AddRange(
        [
            Instruction.Create(OpCodes.Ldsfld, slots.Hook),
            Instruction.Create(OpCodes.Brtrue, slow),
            Instruction.Create(OpCodes.Ldsfld, slots.Fix),
            Instruction.Create(OpCodes.Brfalse, body),
            slow,
            Instruction.Create(OpCodes.Ldsfld, slots.Fix),
            Instruction.Create(OpCodes.Ldc_I4, arguments.Count),
            Instruction.Create(OpCodes.Newarr, module.TypeSystem.Object),
        ]);
        for (int i = 0; i < arguments.Count; i++)
        {
            code.AddRange([Instruction.Create(OpCodes.Dup), Instruction.Create(OpCodes.Ldc_I4, i), .. arguments[i],
                Instruction.Create(OpCodes.Stelem_Ref)]);
        }

        code.AddRange(
        [
            Instruction.Create(OpCodes.Call, library.Enter),
            Instruction.Create(OpCodes.Dup),
            Instruction.Create(OpCodes.Brtrue, take[0]),
            Instruction.Create(OpCodes.Pop),
            Instruction.Create(OpCodes.Br, body),
            .. take,
        ]);

        for (int i = 0; i < code.Count; i++)
        {
            method.Body.Instructions.Insert(i, code[i]);
        }

        if (method.DebugInformation.HasSequencePoints)
        {
            Document document = method.DebugInformation.SequencePoints[0].Document;
            SequencePoint hidden = new(code[0], document) { StartLine = HiddenLine, EndLine = HiddenLine };
            method.DebugInformation.SequencePoints.Insert(0, hidden);
        }
    }
}
