using System.Numerics;
using Sideline;
using Zanra.RLFeature;
using Zanra.RLState;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.RLActionHandler;

/// <summary>
/// The defender. Rules block, play his stealing special moves, and cut off a duel's opponent who has got away.
/// </summary>
public sealed class RLDefenseHandler(Character user, int playerCount)
    : IRLActionHandler(RLNames.Defense, user, playerCount)
{
    /// <summary>So many metres beside a beginner's way to the ring his opponent guards him.</summary>
    private const float Beside = 1.6f;

    /// <summary>So many metres before a man who stands he stands himself.</summary>
    private const float BeforeHim = 1.7f;

    /// <summary>Slower than this, in metres a second, a man stands.</summary>
    private const float Standing = 0.5f;

    private const float NearEnough = 0.9f;

    private float lastForbitShotblockTime = -1;

    /// <summary>The side on which he lets a beginner pass: 1 or -1.</summary>
    private int _side = 1;

    /// <summary>Who guards a man without the ball has time to make up his mind.</summary>
    protected override float beforeTurningBack
        => AIControlUtil.GetCloseEnemyCharacter(User) == ball.owner ? 0 : 0.4f;

    /// <summary>In play too: whoever stands and thinks would see his man run past him and back, every second.</summary>
    protected override bool isWellPlaced
        => AIControlUtil.GetCloseEnemyCharacter(User) is { } man
            && IRLState.CAN_RECEIVE_ACTION_BEHAVIOUR_ATTACKING.Contains(man.state.behaviour)
            && man.state.velocity.OrZero().Length() < Standing
            && VectorEx.DistanceYZero(User.position, Before(man)) < NearEnough;

    public override bool TryImmeAction()
        => Waits()
            || Blocks()
            || (MayStart(ID.StealAndCatch) && IExtractor.GetCanSteal(User) && Play(ID.StealAndCatch))
            || PlayIfItMayStart(ID.VimorInterceptCatch)
            || (ball.owner?.state.behaviour == ID.Dribble && PlayIfItMayStart(ID.VimorDashSteal))
            || (PlayerCount == 1 && room > Alone && CutsOff())
            || (isSparring && LetsPass());

    public override void Clear()
    {
        base.Clear();
        _side = isSparring && Chance.Play.Range(0, 2) == 0 ? -1 : 1;
    }

    /// <summary>A jump shot may be a fake: the more fakes the shooter has left, the less it is believed.</summary>
    private static bool CanBlockByNash() => ball.owner switch
    {
        null => false,
        { state.behaviour: ID.Shoot, Known: var shooter }
            => !shooter.IsFaking
                && (shooter.MayFake || Chance.Play.NextUnit() < 1f / (shooter.FakesLeft + 1)),
        _ => true,
    };

    /// <summary>Before an attack begins the network would have him run to and fro in front of who stands there.</summary>
    private bool Waits()
        => GameManager.Current.state.behaviour == GameBehaviour.ID.AttackReady && User.positioner.Counterpart() is { } man
            && StayAt(Before(man));

    private static Vector3 Before(Character man)
        => man.position
            + (AIControlUtil.ToRim(man) * MathF.Min(BeforeHim, IExtractor.GetBaseketDistance(man) / 2));

    private bool Blocks()
        => CheckCanImmiAction(lastForbitShotblockTime) && ImmeActionDict.ContainsKey(ID.ShotBlock)
            && DeepLearningAIController.CanBlock(User) && CanBlockByNash()
            && Dares(config.Shotblock_probability, ref lastForbitShotblockTime)
            && (PlayIfItMayStart(ID.VimorVolleyballBlocking) || PlayIfItMayStart(ID.BlockAndCatch)
                || PlayIfItMayStart(ID.VimorExBlockAndCatch) || PlayIfItMayStart(ID.VimorPowerBlock)
                || Play(ID.ShotBlock));

    private bool LetsPass()
    {
        if (ball.owner is not { } holder || holder.team == User.team)
        {
            return false;
        }

        Vector3 way = AIControlUtil.ToRim(holder);
        return StayAt(holder.position + way + (new Vector3(way.Z, 0, -way.X) * _side * Beside));
    }

    private bool CutsOff()
    {
        if (Character.GetByTeam(User.opponentTeam) is not { } opponent)
        {
            return false;
        }

        Vector3 halfway = (opponent.position.YZero() + AIControlUtil.Rim) / 2;
        return Vector3.Distance(opponent.position, halfway) < AIControlUtil.GetDistance(User, opponent)
            && RunTo(halfway);
    }
}
