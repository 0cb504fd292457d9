using Ko;
using Sideline;

/// <summary>A finish and the language that it is meant for.</summary>
[TemplateRecord]
public sealed class LangMaterial
{
    public Language language;
    public Material? material;
}
