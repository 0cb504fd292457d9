using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>What an action is worth here and now. That it may start says little: a special move costs most of the gauge.</content>
public static partial class AIControlUtil
{
    /// <summary>With less than so many percent a jump shot is hopeless.</summary>
    private const float Hopeless = 6;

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
            _ => !CharacterBehaviourEx.IsShootAction(move) || holder != character || !IsOutOfRange(character),
        };
    }
}
