using Sideline;

namespace Zanra;

/// <summary>Standing and running without the ball: what every player does whenever he does nothing else.</summary>
public sealed partial class CharacterMove : CharacterBehaviour
{
    public const float GIVEMETHEBALL_DURATION = 1f;
    public const float PASS_REQ_DURATION = 3f;
    public const float RADIUS = 3f;

    /// <summary>Lights the shoot buttons up or lets them rest.</summary>
    public static Action<bool>? OnButtonHighlight;

    /// <summary>How long he has been calling for the ball, in seconds.</summary>
    public float giveMeTheBallElapsed;

    public override ID charBehavID => ID.CharacterMove;

    public bool alleyoopDunkReady { get; set; }

    public override bool CanBehaviour() => throw new NotImplementedException();

    public override void ProcessSingleBehaviour() => throw new NotImplementedException();

    public override void ProcessMultiBehaviour() => throw new NotImplementedException();

    /// <summary>Begins the move that the input asks for, unless a clip may not be cut short yet.</summary>
    public void StartMove() => throw new NotImplementedException();

    /// <summary>What the shoot button does for a player without the ball.</summary>
    public static bool CircleInputTransition(Character character, GameManager gameManager, Ball ball)
        => throw new NotImplementedException();

    public bool RectangleInputTransition() => throw new NotImplementedException();

    public bool TriangleInputTransition() => throw new NotImplementedException();

    public bool CheckScreen() => throw new NotImplementedException();
}
