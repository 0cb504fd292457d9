namespace Zanra;

/// <summary>The number that stands for a clip in the movement packets.</summary>
public sealed record AnimationData(string? m_StrClipName, uint m_uClipID);
