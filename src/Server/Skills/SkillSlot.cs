using System.Text.Json.Serialization;

namespace BackEnd;

/// <summary>A slot for a skill or a style, as every reply lists it.</summary>
/// <param name="Skill">What it holds; 0 for nothing.</param>
/// <param name="Pos">Its number.</param>
/// <param name="Until">
/// The millisecond at which it closes again; 0 for one that was not opened before its time.
/// </param>
internal sealed record SkillSlot(
    [property: JsonPropertyName("id")] int Skill,
    [property: JsonPropertyName("pos")] int Pos,
    [property: JsonPropertyName("end_dt")] long Until);
