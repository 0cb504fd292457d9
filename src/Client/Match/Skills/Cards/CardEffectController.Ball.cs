using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The cards that wait for something that the ball does.</content>
public sealed partial class CardEffectController
{
    /// <summary>What the ball has done in this match, by kind, oldest first.</summary>
    private readonly Dictionary<BallBehaviour.ID, List<BallStateStruct>> ballStateStructDictionary = new()
    {
        [BallBehaviour.ID.OWNED] = [],
        [BallBehaviour.ID.PASS] = [],
        [BallBehaviour.ID.PHYSICS] = [],
        [BallBehaviour.ID.SHOOT] = [],
    };

    /// <summary>The ball's owner, to whose actions some cards listen.</summary>
    private Character? _owner;

    public void OnBallStateChanged(BallState ballState)
    {
        if (!IsJumpBall(ballState))
        {
            ballStateStructDictionary.GetValueOrDefault(ballState.behaviour)?.Add(SetBallStruct(ballState));
        }

        CheckCondition(ballState);
    }

    /// <summary>What is remembered of a state of the ball.</summary>
    public BallStateStruct SetBallStruct(BallState ballState) => new(
        ballState is { behaviour: BallBehaviour.ID.SHOOT, threePoint: true },
        ballState.time,
        GameManager.Current.state.turn,
        ballState.charID,
        ballState.passReceiver,
        ballState.charBehaviour);

    /// <summary>
    /// The newest state of a kind for 1, the one before for 2; empty for the match's first and beyond.
    /// </summary>
    public BallStateStruct GetLastBallStruct(BallBehaviour.ID ballBehaviourID, int lastIndex)
        => ballStateStructDictionary.TryGetValue(ballBehaviourID, out List<BallStateStruct>? states)
            && lastIndex > 0 && states.Count > lastIndex
                ? states[^lastIndex]
                : default;

    [Overload(0)]
    public void CheckCondition(BallState ballState)
    {
        bool isJumpBall = IsJumpBall(Ball.Current.state);
        switch (ballState.behaviour)
        {
            case BallBehaviour.ID.PASS:
                CheckOutletPass(ballState);
                SetCardEffect(CardCondition.AnyPass, true, null);
                break;
            case BallBehaviour.ID.OWNED:
                SetCardEffect(CardCondition.OwnsBall, ballState.charID == character.charID, null);
                CheckTurnover(ballState);
                CheckPassArrived(ballState);
                break;
            case BallBehaviour.ID.SHOOT when !isJumpBall:
                CountDown(ballState.threePoint ? CardCondition.UntilThreePointShots : CardCondition.UntilTwoPointShots);
                break;
        }

        SetCardEffect(CardCondition.JumpBall, isJumpBall, null);
        FollowOwner(ballState);
    }

    public void OnLooseBallChanged(bool value) => SetCardEffect(CardCondition.LooseBall, value, null);

    public void OnBallOwnerStateChanged(CharacterState characterState)
        => SetCardEffect(
            CardCondition.OwnerStands,
            characterState.behaviour is ID.Keep or ID.Postup or ID.DribbleCollision or ID.Stepback,
            null);

    public void OnShooterStateChanged(CharacterState characterState)
    {
        if (CharacterBehaviourEx.IsShootAction(characterState.behaviour))
        {
            SwitchSide(CardCondition.GuardsLeft, CardCondition.GuardsRight, isOn: true);
        }
    }

    private static bool IsJumpBall(BallState state) => state.animation.Contains("jumpball", StringComparison.Ordinal);

    private void CheckOutletPass(BallState pass)
    {
        BallStateStruct held = GetLastBallStruct(BallBehaviour.ID.OWNED, 1);
        if (held.characterID != pass.charID
            || !CharacterBehaviourEx.IsAction(held.characterBehaviourID, ActionType.Rebound)
            || Character.GetByID(pass.passReceiver) is not { } receiver)
        {
            return;
        }

        for (int index = 0; index < Items(CardCondition.OutletPass).Count; index++)
        {
            if (pass.time - held.time < Items(CardCondition.OutletPass)[index].conditionValue1)
            {
                SetCardEffect(CardCondition.OutletPass, index, true, receiver);
            }
        }
    }

    private void CheckTurnover(BallState owned)
    {
        if (Ball.Current.prevState is not { } before
            || CharacterBehaviourEx.GetActionType(before.charBehaviour)
                is not (ActionType.Steal or ActionType.Intercept)
            || Character.GetByID(GetLastBallStruct(BallBehaviour.ID.OWNED, 2).characterID) is not { } loser
            || Character.GetByID(owned.charID) is not { } winner
            || loser.team == winner.team)
        {
            return;
        }

        SetCardEffect(CardCondition.BallTaken, winner.team == character.team, null);
        if (winner.team != character.team)
        {
            SetCardEffect(CardCondition.BallLost, 1, null, true);
        }
    }

    private void CheckPassArrived(BallState owned)
    {
        BallStateStruct pass = GetLastBallStruct(BallBehaviour.ID.PASS, 1);
        if (owned.charID != character.charID && pass.characterID == character.charID
            && pass.passReceiver == owned.charID
            && Character.GetByID(owned.charID) is { } receiver)
        {
            SetCardEffect(CardCondition.PassArrived, true, receiver);
        }
    }

    /// <summary>Listens to whoever has the ball, and to nobody who had it before.</summary>
    private void FollowOwner(BallState state)
    {
        Character? owner = state.behaviour == BallBehaviour.ID.OWNED ? Character.GetByID(state.charID) : null;
        _owner?.stateChangedDelegate -= OnBallOwnerStateChanged;
        _owner?.stateChangedDelegate -= OnShooterStateChanged;
        if (owner is null && _owner is not null)
        {
            SetCardEffect(CardCondition.OwnerStands, false, null);
        }

        if (owner is null && Character.GetByID(Ball.Current.prevState?.charID ?? 0) is not null)
        {
            SwitchSide(CardCondition.GuardsLeft, CardCondition.GuardsRight, isOn: false);
        }

        _owner = owner;
        if (Has(CardCondition.OwnerStands))
        {
            owner?.stateChangedDelegate += OnBallOwnerStateChanged;
        }

        if (owner?.team != character.team && (Has(CardCondition.GuardsLeft) || Has(CardCondition.GuardsRight)))
        {
            owner?.stateChangedDelegate += OnShooterStateChanged;
        }
    }

    /// <summary>One state of the ball, as far as cards ask about it later. All zeros stand for none.</summary>
    /// <param name="isThreePointShot">A shot from beyond the arc.</param>
    /// <param name="time">When the state began, on the match clock.</param>
    /// <param name="turn">The possession in which it did.</param>
    /// <param name="characterID">The owner, shooter or passer.</param>
    /// <param name="passReceiver">Whom a pass is meant for.</param>
    /// <param name="characterBehaviourID">The action that brought the state about.</param>
    public readonly record struct BallStateStruct(
        bool isThreePointShot, float time, uint turn, uint characterID, uint passReceiver, ID characterBehaviourID);
}
