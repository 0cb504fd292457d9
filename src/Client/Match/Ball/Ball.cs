namespace Zanra;

/// <summary>The ball.</summary>
public partial class Ball : Singleton<Ball>;
