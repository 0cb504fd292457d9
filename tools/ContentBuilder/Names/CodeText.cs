using System.Reflection;
using System.Reflection.Emit;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Sideline.ContentBuilder;

/// <summary>A text that is written out in compiled code.</summary>
/// <param name="Text">The text.</param>
/// <param name="User">The method that has it.</param>
/// <param name="At">Where in the method it is used.</param>
internal readonly record struct CodeText(string Text, MethodBase User, int At)
{
    public const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Every text of a program.</summary>
    public static IEnumerable<CodeText> AllOf(Assembly program) =>
        from method in MethodsOf(program)
        from step in Instruction.AllOf(method)
        where step.Code == OpCodes.Ldstr
        select new CodeText(method.Module.ResolveString(step.Token), method, step.At);

    /// <summary>Every method that somebody wrote.</summary>
    public static IEnumerable<MethodBase> MethodsOf(Assembly program) => program.GetTypes()
        .SelectMany(type => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)))
        .Where(method => !ReachedCode.IsWoven(method));

    /// <summary>A mistake in the source file that has the text.</summary>
    public Mistake Wrong(string problem)
    {
        using FileStream file = File.OpenRead(Path.ChangeExtension(User.Module.FullyQualifiedName, ".pdb"));
        using MetadataReaderProvider provider = MetadataReaderProvider.FromPortablePdbStream(file);
        MetadataReader symbols = provider.GetMetadataReader();
        int at = At;
        SequencePoint point = symbols
            .GetMethodDebugInformation(MetadataTokens.MethodDefinitionHandle(User.MetadataToken & 0xFFFFFF))
            .GetSequencePoints().LastOrDefault(point => !point.IsHidden && point.Offset <= at);
        return point.Document.IsNil
            ? new Mistake($"{User.DeclaringType}", 1, 1, problem)
            : new Mistake(symbols.GetString(symbols.GetDocument(point.Document).Name), point.StartLine, 1, problem);
    }
}
