using System.Numerics;
using Sideline;

/// <summary>
/// One value that a template gives a script: a name and one of the other fields. These are all the kinds that can be
/// stored, so any other is a mistake of the build.
/// </summary>
[TemplateRecord]
public sealed class LuaArgument
{
    public string name = "";
    public SceneObject? @object;

    /// <summary>Written "path:Class".</summary>
    public Component? component;
    public Template? template;
    public Drawing? drawing;
    public float? number;
    public bool? flag;
    public string? text;
    public Vector2? vector2;
    public Vector3? vector3;
    public Vector4? vector4;
    public Color? color;

    /// <summary>A member of an enumeration, written with its full name: "Ko.Language.ENG".</summary>
    public EnumMember? member;
    public SceneObject[]? objects;
    public Component[]? components;
    public float[]? numbers;
    public string[]? texts;

    /// <summary>The value, whichever field has it.</summary>
    public object? Value => ((object?[])
    [
        @object, component, template, drawing, number, flag, text, vector2, vector3, vector4, color, member?.Value,
        objects, components, numbers, texts,
    ]).FirstOrDefault(value => value is not null);

    /// <summary>A member of any enumeration, as a template can write it.</summary>
    public readonly record struct EnumMember(object Value) : IParsable<EnumMember>
    {
        public static EnumMember Parse(string s, IFormatProvider? provider)
            => TryParse(s, provider, out EnumMember member)
            ? member
            : throw new FormatException($"\"{s}\" is no member of an enumeration, such as \"Ko.Language.ENG\".");

        public static bool TryParse(string? s, IFormatProvider? provider, out EnumMember result)
        {
            int dot = s?.LastIndexOf('.') ?? -1;
            object? value = null;
            bool isKnown = s is not null && dot > 0 && LuaTarget.GetTypeInternal(s[..dot]) is { IsEnum: true } type
                && Enum.TryParse(type, s[(dot + 1)..], out value);
            result = new EnumMember(value ?? 0);
            return isKnown;
        }
    }
}
