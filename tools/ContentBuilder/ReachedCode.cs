using System.Reflection;
using System.Reflection.Emit;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Sideline.ContentBuilder;

/// <summary>
/// All compiled code of ours that a class can come to run, in short. Results are kept under it: they are made again
/// when a method changes that had a hand in them, and not for a comment or for the rest of the game. What is only
/// called by reflection is not seen.
/// </summary>
internal sealed partial class ReachedCode
{
    private const BindingFlags Own = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance
        | BindingFlags.Static | BindingFlags.DeclaredOnly;

    private readonly HashSet<Assembly> _ours;
    private readonly HashSet<(Module, int)> _seen = [];
    private readonly Queue<MethodBase> _unread = [];
    private readonly StringBuilder _text = new();

    private ReachedCode(Type root)
    {
        _ours = [root.Assembly, typeof(Engine).Assembly, typeof(GameProcess).Assembly];
        foreach (ConstructorInfo constructor in root.GetConstructors(Own))
        {
            Meet(constructor);
        }

        while (_unread.TryDequeue(out MethodBase? method))
        {
            Read(method);
        }
    }

    /// <summary>The hash of what an object of a class runs when it is made and asked through its interfaces.</summary>
    public static string StateOf(Type root)
        => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(TextOf(root))));

    /// <summary>The text behind <see cref="StateOf"/>: a line for each method.</summary>
    public static string TextOf(Type root) => MadeName().Replace(new ReachedCode(root)._text.ToString(), "$1$2");

    // The compiler numbers what it names itself, and any edit elsewhere moves the numbers.
    [GeneratedRegex(@"(AnonymousType)\d+|(<RegexGenerator_g>)[0-9A-F]+(?:__\w+?_\d+)?")]
    private static partial Regex MadeName();

    /// <summary>What the build weaves into the game does nothing here, and leads to all of the scripts.</summary>
    public static bool IsWoven(MemberInfo member)
        => member.DeclaringType == typeof(HookCall) || member.Name is "<ResetStatics>" or "<ForgetAccount>"
            || member.DeclaringType?.Name == "StaticState";

    private void Read(MethodBase method)
    {
        _text.Append($"\n{method.DeclaringType} {method}:");
        MethodBody? body = method.GetMethodBody();
        _text.AppendJoin(' ', body?.ExceptionHandlingClauses ?? []);
        Type[]? ofType = method.DeclaringType?.GetGenericArguments();
        Type[]? ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        foreach (Instruction step in Instruction.AllOf(method))
        {
            _text.Append($" {step.Code.Value:x}");

            // The numbers that stand for names change with every edit anywhere in an assembly.
            switch (step.Code.OperandType)
            {
                case OperandType.InlineString:
                    _text.Append($"\"{method.Module.ResolveString(step.Token)}\"");
                    break;
                case OperandType.InlineField or OperandType.InlineMethod
                    or OperandType.InlineType or OperandType.InlineTok:
                    Meet(method.Module.ResolveMember(step.Token, ofType, ofMethod));
                    break;
                default:
                    _text.Append(':').Append(Convert.ToHexString(step.Operand.Span));
                    break;
            }
        }
    }

    private void Meet(MemberInfo? member)
    {
        if (member is null || IsWoven(member))
        {
            return;
        }

        _text.Append($"({member.DeclaringType} {member})");
        MeetType(member as Type ?? member.DeclaringType);
        if (member is FieldInfo { IsStatic: true })
        {
            Queue(member.DeclaringType?.TypeInitializer);
        }
        else if (member is MethodBase method)
        {
            Queue(method);
            if (method is ConstructorInfo { IsStatic: false, DeclaringType: { } made })
            {
                QueueVirtuals(made);
            }
            else if (method.IsGenericMethod)
            {
                Array.ForEach(method.GetGenericArguments(), MeetType);
            }
        }
    }

    // A value needs no constructor to exist, and may be written out as it lies in memory or by the names of its
    // members.
    private void MeetType(Type? type)
    {
        if (type is null || type.IsGenericParameter)
        {
            return;
        }

        MeetType(type.GetElementType());
        Array.ForEach(type.GenericTypeArguments, MeetType);
        if (type.IsValueType && IsNew(type))
        {
            foreach (FieldInfo field in type.GetFields(Own).Where(field => !field.IsStatic || type.IsEnum))
            {
                _text.Append($"({field} {(field.IsLiteral ? field.GetRawConstantValue() : null)})");
                MeetType(field.FieldType);
            }

            QueueVirtuals(type);
        }
    }

    private void QueueVirtuals(Type type)
    {
        if (_ours.Contains(type.Assembly))
        {
            IEnumerable<MethodInfo> virtuals = type.GetMethods(Own).Where(method => method.IsVirtual);
            Array.ForEach([.. virtuals.OrderBy(method => method.MetadataToken)], Queue);
        }
    }

    private void Queue(MethodBase? method)
    {
        if (method is not null && IsNew(method) && method.Module.ResolveMethod(method.MetadataToken) is { } written)
        {
            _unread.Enqueue(written);
        }
    }

    private bool IsNew(MemberInfo member)
        => _ours.Contains(member.Module.Assembly) && member.DeclaringType?.IsArray != true
            && _seen.Add((member.Module, member.MetadataToken));
}
