using System.Numerics;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The cards that wait for something that a player does, or for a score.</content>
public sealed partial class CardEffectController
{
    /// <summary>
    /// By how many points the user's team trails, whichever team the holder is on. To a match server every holder is
    /// the user.
    /// </summary>
    private int Deficit => GameModeHelper.isMatchServer
        ? GameManager.Current.state.scores is [_, _, ..] scores
            ? scores[character.opponentTeam] - scores[character.team]
            : 0
        : GameManager.Current.analyzer.currentOtherTeamScore - GameManager.Current.analyzer.currentOurTeamScore;

    public void OnCharacterStateChanged(CharacterState characterState) => CheckCondition(characterState);

    public void OnCharacterStateChangedForEveryone(CharacterState characterState)
        => StackDecrease(characterState.behaviour);

    [Overload(1)]
    public void CheckCondition(CharacterState characterState)
    {
        if (CharacterBehaviourEx.IsShootAction(characterState.behaviour)
            && (Has(CardCondition.GoAheadTwo) || Has(CardCondition.GoAheadThree)))
        {
            CheckGoAheadShot(characterState);
        }

        if (!GameModeHelper.decides || character.currentBehaviour is not { charBehavID: ID action })
        {
            return;
        }

        if (action == ID.UnderBasketDunk)
        {
            SetCardEffect(CardCondition.UnderBasketDunk, 1, null, false);
            foreach (CardEffectItem item in Items(CardCondition.UnderBasketDunk))
            {
                item.watcher = Run(WatchBlockedDunk(character.FindClip(SecondTryClip)?.clip?.Length ?? 1));
            }
        }

        if (CharacterBehaviourEx.IsAction(action, ActionType.Block) && character.state.success)
        {
            SetCardEffect(CardCondition.Blocked, 1, null, true);
        }
    }

    /// <summary>Somebody's action counts against the cards that last until so many of its kind.</summary>
    public void StackDecrease(ID characterBehaviourID)
    {
        switch (CharacterBehaviourEx.GetActionType(characterBehaviourID))
        {
            case ActionType.Block:
                CountDown(CardCondition.UntilBlocks);
                break;
            case ActionType.Rebound when !IsJumpBall(Ball.Current.state):
                CountDown(CardCondition.UntilRebounds);
                break;
            case ActionType.Steal:
                CountDown(CardCondition.UntilSteals);
                break;
        }
    }

    public void OnProcessBehaviour(ID characterBehaviourID)
    {
        if (CharacterBehaviourEx.IsShootAction(characterBehaviourID))
        {
            float distance = VectorEx.DistanceYZero(character.position, Stage.Current.rim.Position);
            SwitchSide(
                CardCondition.ShotFromLeft,
                CardCondition.ShotFromRight,
                distance <= Define.SHOOT_RESTRICTED_DIST_TORIM);
        }
    }

    public void OnCardGameStateChanged(GameState gameState)
    {
        SetCardEffect(CardCondition.ScoresLevel, Deficit == 0, null);
        SwitchByMargin(CardCondition.Trailing, Deficit);
        bool isBallOwned = Ball.Instance?.state.behaviour == BallBehaviour.ID.OWNED;
        SetCardEffect(CardCondition.Defending, !character.IsAttackTeam() && isBallOwned, null);
        SwitchByMargin(CardCondition.Leading, -Deficit);
        if (gameState.behaviour == GameBehaviour.ID.ExtraTimeAttack)
        {
            SetCardEffect(CardCondition.ExtraTime, true, null);
        }
    }

    /// <summary>One player has run into another, who performs an action.</summary>
    public void OnCollision(ID characterBehaviourID, Character character, Character collider)
    {
        if (characterBehaviourID == ID.OffenceScreen && collider == this.character)
        {
            SetCardEffect(CardCondition.Screened, true, character);
        }
    }

    private void CheckGoAheadShot(CharacterState shot)
    {
        Vector3 spot = (shot.shootfutureposition ?? shot.position).OrZero();
        bool isInside = Stage.Current.ZInsideThreePointLine(character, spot);
        bool takesLead = Deficit is 0 or 1 || (Deficit == 2 && !isInside);
        if (!takesLead || character.CurAnimEvent(CharAnimEvents.ballOut) is not { } release)
        {
            return;
        }

        int key = isInside ? CardCondition.GoAheadTwo : CardCondition.GoAheadThree;
        for (int index = 0; index < Items(key).Count; index++)
        {
            if (GameTime.matchRemain - release.time < Items(key)[index].conditionValue1)
            {
                SetCardEffect(key, index, true, null);
            }
        }
    }

    private void SwitchByMargin(int key, int points)
    {
        for (int index = 0; index < Items(key).Count; index++)
        {
            SetCardEffect(key, index, points > Items(key)[index].conditionValue1, null);
        }
    }

    /// <summary>
    /// Switches the cards of both sides of the court off, and then perhaps those of the holder's side on.
    /// </summary>
    private void SwitchSide(int left, int right, bool isOn)
    {
        SetCardEffect(left, false, null);
        SetCardEffect(right, false, null);
        if (isOn)
        {
            SetCardEffect(character.position.X < 0 ? left : right, true, null);
        }
    }
}
