namespace Tables;

/// <summary>Names a recorded flight of the ball.</summary>
public sealed class FlightAttribute() : AssetAttribute("Assets/ZanraGame/Res/BallAnimations/{0}.asset");
