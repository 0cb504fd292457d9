using System.Reflection;
using System.Xml.Linq;

namespace Sideline;

/// <summary>
/// What only the content build asks of a template's settings, so that the game need not spend time on it: that
/// names exist, and that no reference is left out which the code relies on.
/// </summary>
internal sealed class SettingCheck(INameCheck names, MistakeList mistakes)
{
    private readonly NullabilityInfoContext _nullability = new();

    public void CheckName(SettingMember member, string text, XObject source, TemplateFile file)
    {
        if (text.Length > 0
            && member.Info.GetCustomAttribute<NamesAttribute>() is { } rule
            && names.ProblemOf(rule.Kind, text) is { } problem)
        {
            mistakes.Add(file, source, problem);
        }
    }

    /// <summary>Reports each required reference of a component or record that its settings leave empty.</summary>
    public void CheckComplete(Type type, IReadOnlyList<Setting> settings, XObject source, TemplateFile file)
    {
        foreach (SettingMember member in SettingType.Of(type).Members.Values)
        {
            ValuePlan? value = settings.LastOrDefault(setting => setting.Member == member).Value;
            if (value is null && member.Type.Shape == SettingShape.Record && IsRequired(member))
            {
                CheckComplete(member.Type.Type, [], source, file);
            }
            else if ((value is null || value == ConstantPlan.Nothing)
                && member.Type.Shape is SettingShape.Reference or SettingShape.Asset
                && IsRequired(member))
            {
                mistakes.Add(file, source, $"{type.Name} needs {member.Name}=\"path\". "
                    + "A field that may stay empty is nullable; one that code fills is [SetByCode].");
            }
        }
    }

    private bool IsRequired(SettingMember member)
    {
        NullabilityInfo declared = member.Info is FieldInfo field
            ? _nullability.Create(field)
            : _nullability.Create((PropertyInfo)member.Info);
        return declared.ReadState == NullabilityState.NotNull && !member.Info.IsDefined(typeof(SetByCodeAttribute));
    }
}
