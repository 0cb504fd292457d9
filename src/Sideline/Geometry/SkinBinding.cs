namespace Sideline;

/// <summary>The four strongest bones of one vertex; unused slots have weight 0.</summary>
public readonly record struct SkinBinding(
    byte Bone0, byte Bone1, byte Bone2, byte Bone3,
    float Weight0, float Weight1, float Weight2, float Weight3);
