namespace Zanra;

/// <summary>Figures that all brains share.</summary>
public static class AIConstant
{
    /// <summary>So many seconds before a miss last touches the ring, the fight for the rebound begins.</summary>
    public static float REBOUND_KNIFE_REBOUND_BIOS = 0.5f;

    /// <summary>How much a goal-driven player wants to dodge a defender in front of him.</summary>
    public static float BALL_TECH_PROB = 80;

    /// <summary>Between these distances from the ring, in metres, a player faces up.</summary>
    public static float FaceUpPlaceMin = 4;

    public static float FaceUpPlaceMax = 8;

    /// <summary>How far from his arm a goal-driven player believes that he can steal, in metres.</summary>
    public static float CharacterCapsuleRadius = 8;

    /// <summary>A centre follows his man no farther from the ring than this, in metres.</summary>
    public static float INGAME_CENTER_MAX_DEFENSE_DISTANCE = 4;
}
