using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// What a player is told to do: a direction and six buttons. The user's controls, the AI and trainings all write here, and
/// every change goes on to the player's current action.
/// </summary>
public sealed partial class CharacterInput : Component
{
    public const float BACK_ANGLE_LIMIT = 30f;

    public Character character = null!;

    public bool moveEnable => throw new NotImplementedException();

    public bool circleEnable => throw new NotImplementedException();

    public bool crossEnable => throw new NotImplementedException();

    public bool rectangleEnable => throw new NotImplementedException();

    public bool triangleEnable => throw new NotImplementedException();

    public bool vimorEnable => throw new NotImplementedException();

    public bool controlChangeEnable { get; set; }

    /// <summary>The direction on the court.</summary>
    public Vector3 move { get; set; }

    /// <summary>The shoot button.</summary>
    public bool circle { get; set; }

    /// <summary>The pass button.</summary>
    public bool cross { get; set; }

    /// <summary>The post-up button.</summary>
    public bool triangle { get; set; }

    /// <summary>The dribble button.</summary>
    public bool rectangle { get; set; }

    /// <summary>The special-move button.</summary>
    public bool vimor { get; set; }

    public bool controlChange { get; set; }

    public bool isAnyControlInput => throw new NotImplementedException();

    public void Initialize(Character _character) => throw new NotImplementedException();
}
