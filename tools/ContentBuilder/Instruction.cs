/*
 * Splits the IL of a method into its steps. AllOf reads an opcode, finds it in a table built by
 * reflection, and lets SizeOf tell how many operand bytes to skip to reach the next one.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Sideline.ContentBuilder;

/// <summary>One step of a compiled method.</summary>
internal readonly record struct Instruction(OpCode Code, ReadOnlyMemory<byte> Operand, int At)
{
    private static readonly Dictionary<short, OpCode> s_codes = typeof(OpCodes).GetFields()
        .Select(field => field.GetValue(null)).OfType<OpCode>()
        .ToDictionary(code => code.Value);

    /// <summary>The number of the text or member that the step names.</summary>
    public int Token => BitConverter.ToInt32(Operand.Span);

    /// <summary>Where the next step begins.</summary>
    public int End => At + Code.Size + Operand.Length;

    /// <summary>Where a jump leads.</summary>
    public int Target => End + (Operand.Length == 1 ? (sbyte)Operand.Span[0] : Token);

    /// <summary>
    /// A method without a body, such as an abstract one, has no steps.
    /// </summary>
    public static IEnumerable<Instruction> AllOf(MethodBase method)
    {
        byte[] code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        for (int at = 0; at < code.Length;)
        {
            int begin = at;
            byte first = code[at++];
            // Opcodes of two bytes begin with 0xFE. The cast to short matches the sign of
            // OpCode.Value: FE 01 becomes -511.
            OpCode operation = s_codes[first == 0xFE ? (short)((first << 8) | code[at++]) : first];
            int size = SizeOf(operation.OperandType, code, at);
            yield return new Instruction(operation, code.AsMemory(at, size), begin);
            at += size;
        }
    }

    /// <summary>
    /// A switch holds a count and then four bytes for each target, so three targets take 16 bytes.
    /// </summary>
    private static int SizeOf(OperandType operand, byte[] code, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(code, at)),
        _ => 4,
    };
}
