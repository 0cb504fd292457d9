using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What an action is worth here and now. That it may start says little: a special move costs most of the gauge.</content>
public static partial class AIControlUtil
{
    /// <summary>A miss is caught so many seconds after it has left the ring for good.</summary>
    public const float UntilCaught = 0.4f;

    /// <summary>With less than so many percent a jump shot is hopeless.</summary>
    private const float Hopeless = 6;

    /// <summary>A leap out of a crouch needs so many seconds before the ball can be caught.</summary>
    private const float CrouchSeconds = 0.6f;

    /// <summary>Who crouches gets a miss that comes down within so many metres.</summary>
    private const float NearMiss = 1.5f;

    /// <summary>From here the player would hardly ever hit. Who is not to score at present is asked what he could do.</summary>
    public static bool IsOutOfRange(Character character)
        => !character.stat.isHeldBack && character.stat.ForeseeShootPercent() < Hopeless;

    /// <summary>A dive that began now would reach the ball. Nobody dives under the toss of a jump ball.</summary>
    public static bool CanDive(Character character)
        => !(Ball.Current.state.behaviour == BallBehaviour.ID.SHOOT && IsJumpballFlight(Ball.Current))
            && character.GetZanraBehaviour<Divingcatch>(ID.Divingcatch) is { } dive && dive.CanBehaviour()
            && dive.CanDivingCatchAI();

    /// <summary>The moment suits a special move. Many can start long before they are of any use.</summary>
    public static bool SuitsMoment(Character character, ID move)
    {
        float room = GetMinEnemyDistnace(character);
        Character? holder = Ball.Current.owner;
        return move switch
        {
            ID.VimorClairvoyanceShot => room > 2,
            ID.VimorPass or ID.KillerPass => character.HasMates() && room < 3,
            ID.BlockAndCatch or ID.VimorVolleyballBlocking or ID.VimorExBlockAndCatch or ID.VimorPowerBlock
                => Blockable(character),
            ID.VimorDashSteal or ID.VimorInterceptCatch => holder?.state.behaviour == ID.Dribble,
            ID.VimorPowerCharge or ID.VimorBackRollTurn or ID.TurnAroundIn => room < 2,

            // Nobody needs a screen while the ball is in the air.
            ID.VimorMovingScreen => holder?.team == character.team,
            ID.VimorChargeRebound => IsMissFallingOn(character),
            _ => !CharacterBehaviourEx.IsShootAction(move) || holder != character || !IsOutOfRange(character),
        };
    }

    /// <summary>
    /// A miss has left the ring and comes down here, late enough for a crouch before the leap. Who crouches for any other shot
    /// stands there while somebody else gets it.
    /// </summary>
    private static bool IsMissFallingOn(Character character)
    {
        BallState shot = Ball.Current.state;
        return IsReboundState(Ball.Current) && BallAnimation.Find(shot.animation) is { ReboundEvent: { } falls } flight
            && shot.time + falls.time - GameTime.local > CrouchSeconds
            && VectorEx.DistanceYZero(flight.GetPosition(falls.time + UntilCaught), character.position) < NearMiss;
    }
}
