using Mono.Cecil;

namespace HookWeaver;

internal static class AttributeExtensions
{
    public static bool Has(this ICustomAttributeProvider provider, string attribute)
        => provider.Find(attribute) is not null;

    public static CustomAttribute? Find(this ICustomAttributeProvider provider, string attribute)
        => provider.HasCustomAttributes
            ? provider.CustomAttributes.FirstOrDefault(found => found.AttributeType.Name == attribute)
            : null;
}
