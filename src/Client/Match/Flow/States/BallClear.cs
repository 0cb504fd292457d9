using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>Who won the ball from the other team takes it out beyond the three-point line first.</summary>
public sealed class BallClear : GameBehaviour
{
    /// <summary>Whether the watched player's team attacked when last looked at.</summary>
    private bool lastChanged;

    /// <summary>When the ball was last cleared, on the match clock.</summary>
    public float endTime { get; private set; } = float.NegativeInfinity;

    public override ID gameBehavID => ID.BallClear;

    public void ResetOwner()
    {
        foreach (Character character in Character.GetAll())
        {
            character.m_bOwner = false;
        }
    }

    /// <summary>Who will have the ball once his steal is through.</summary>
    public Character? GetStealAndCatchOwner()
    {
        foreach (Character character in Character.GetAll())
        {
            if (character.m_bOwner)
            {
                return character;
            }
        }

        return null;
    }

    /// <summary>False while a steal is on its way that will take the ball from its present holder.</summary>
    public bool CheckStealAndCatch()
    {
        bool isSteal = ball.nextState is
        {
            behaviour: BallBehaviour.ID.OWNED,
            charBehaviour: CharacterBehaviour.ID.StealAndCatch,
        };
        return !isSteal || GetStealAndCatchOwner() is not { } thief || thief == ball.owner;
    }

    public override IEnumerator OnEnterRoutine()
    {
        if (watched is { } character)
        {
            TellSide(character.IsAttackTeam());
        }

        if (Ball.Instance is null)
        {
            yield break;
        }

        ShowBallClearMarker(true);
        EnableControls();
        if (GameModeHelper.isNotMainMode)
        {
            yield break;
        }

        while (!IsCleared())
        {
            yield return null;
        }

        uint clearer = ball.owner!.charID;
        ResetOwner();
        Messenger.Send(Message.Channel.GAME_SERVER, new BallClearReq { charID = clearer });
    }

    protected override void OnFrame()
    {
        state.attackRemainTime -= Time.Delta;
        state.matchRemainTime -= Time.Delta;
        if (watched is { } character && character.IsAttackTeam() != lastChanged)
        {
            TellSide(!lastChanged);
        }
    }

    protected override void OnDisabled()
    {
        if (!IsOnScene)
        {
            return;
        }

        endTime = GameTime.local;
        EnableControls();
        ShowBallClearMarker(false);
        notifies?.Hide("BallClear_Attack");
        notifies?.Hide("BallClear_Defence");
    }

    private void TellSide(bool attacks)
    {
        lastChanged = attacks;
        notifies?.Show(attacks ? "BallClear_Attack" : "BallClear_Defence", true);
    }

    private bool IsCleared()
        => ball.owner.OrNull() is { server: true } owner
            && !Stage.Current.IsInsideThreePointLine(owner.position)
            && CheckStealAndCatch();
}
