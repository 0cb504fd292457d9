namespace Sideline.ContentBuilder;

/// <summary>
/// A joint whose speed changes within one frame by more m/s than muscles can. Elbows and knees that flip over show up
/// here long before anyone sees them.
/// </summary>
internal readonly record struct Jolt(float Speed, Bone Bone, float Time);
