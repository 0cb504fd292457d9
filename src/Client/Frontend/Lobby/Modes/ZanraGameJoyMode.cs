/// <summary>The modes that are played for fun, while one of them runs.</summary>
public sealed class ZanraGameJoyMode : KoUIBehaviour;
