/// <summary>The shadow below a character who is shown in the lobby.</summary>
public sealed class FootShadow : Shadow;
