/*
 * Decides which effect the ball carries whenever the state of the ball or of a player changes. A
 * change of the ball is looked up in VimorEffectTable, first by the action its player is in, then
 * by the action recorded in the ball's state; without a row, the shot or touch itself picks a
 * common effect. The lookups return just a name, but on the way they set followBall, which OnFrame
 * reads, and the two fade times, which FadeOut reads. Play has to come before FadeOut, because it
 * ends a running fade.
 */
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// Chooses the one effect that the ball shows: of a special move, or of what has just happened to it.
/// </summary>
public partial class BallEffectController : EffectSystem
{
    /// <summary>
    /// Compared with the eventTrigger of a table row, so the spelling must match: a "Character" row
    /// starts with the player's change of state, a "Ball" row with the ball's.
    /// </summary>
    public const string EVENT_TRIGGER_CHARACTER = "Character";
    public const string EVENT_TRIGGER_BALL = "Ball";

    public string blockGoodEffect = "fx_block_good";

    /// <summary>For a block that only touches the ball.</summary>
    public string blockBadEffect = "fx_block_bad";

    public string stealEffect = "fx_steal";
    public string interceptEffect = "fx_intercept";
    public string reboundEffect = "fx_rebound";
    public string chipOutEffect = "fx_spark";
    public string twopointEffect = "fx_ball_two";
    public string threepointEffect = "fx_ball_three";

    private Character? lastCharacterWithBall;
    private bool followBall;

    private static Ball ball => Ball.Current;

    public static bool HasVimorEffect(ID action) => VimorEffectTable.Find_charBehavID((int)action) is not null;

    /// <summary>The row of a special move: that of the player's own model, else the first.</summary>
    public static VimorEffectTable.Row? FindRow(ID action, int modelIndex, bool ballCharBehavID)
    {
        // With rows for models 3 and 7, model 7 gets its own row, and model 9 falls back to the
        // row of 3 because that came first.
        VimorEffectTable.Row? first = null;
        foreach (VimorEffectTable.Row row in VimorEffectTable.GetRowList())
        {
            if ((ballCharBehavID ? row.ballCharBehavID : row.charBehavID) == (int)action)
            {
                if (row.characterID == modelIndex)
                {
                    return row;
                }

                first ??= row;
            }
        }

        return first;
    }

    public override SceneObject? Play(string? name)
    {
        // Without a name the effect already shown goes on, together with its fade; the lookups
        // return null to get just that.
        if (string.IsNullOrEmpty(name))
        {
            return null;
        }

        // The fade must end while its particle systems are still listed, or they would stay faint.
        // The old item is then switched off directly, before base.Play replaces it as the current
        // one; this also hides an effect that lasts for ever, which Stop would spare.
        StopFadeOutCoroutine();
        currentItem?.Active = false;
        return base.Play(name);
    }

    public override void Stop()
    {
        StopFadeOutCoroutine();
        base.Stop();
    }

    /// <summary>
    /// Whatever part an effect asks for, it hangs on the ball.
    /// </summary>
    public override Transform? GetTransform(ZanraEffect.Root root) => Transform;

    public void OnBallStateChanged(BallState state)
    {
        if (state.charBehaviour == ID.None)
        {
            Stop();
            return;
        }

        followBall = false;
        StopIfBallOwnerChanged(state.charID);
        if (Character.GetByID(state.charID) is not { } character)
        {
            return;
        }

        bool shouldFadeOut;
        // The player's present action wins over the one recorded in the ball's state; the flag
        // passed on tells FindRow which of the two columns to search.
        bool isPlaying = HasVimorEffect(character.state.behaviour);
        if (isPlaying || VimorEffectTable.Find_ballCharBehavID((int)state.charBehaviour) is not null)
        {
            Play(FindVimorFX(state, out shouldFadeOut, ballCharBehavID: !isPlaying));
        }
        else
        {
            PlayCommonFX(state, out shouldFadeOut);
        }

        // This can be true although nothing new was played: an effect begun by the player's move
        // is then the one that fades. For a ball that is not being shot, FadeOut waits and fades
        // for zero seconds.
        if (shouldFadeOut)
        {
            FadeOut(state);
        }
    }

    public void OnCharacterStateChanged(Character character, CharacterState state)
    {
        followBall = false;
        Play(FindVimorFX(character, state));
        if (state.behaviour is ID.Tenacity or ID.DivingDunkTenacity)
        {
            Stop();
        }
    }

    /// <summary>
    /// An unknown player changes nothing, so the last known holder stays remembered.
    /// </summary>
    public void StopIfBallOwnerChanged(uint charID)
    {
        if (Character.GetByID(charID) is { } character && character != lastCharacterWithBall)
        {
            lastCharacterWithBall = character;
            if (currentItem is { Active: true } shown)
            {
                Stop(shown.Name);
            }
        }
    }

    /// <summary>The effect that begins with a player's special move.</summary>
    public string? FindVimorFX(Character character, CharacterState state)
    {
        if (FindRow(state.behaviour, character.modelIndex, false) is not { eventTrigger: EVENT_TRIGGER_CHARACTER } row)
        {
            return null;
        }

        followBall = row.followBall;
        return row.ballFxFileName;
    }

    /// <summary>The effect that begins when a special move has sent the ball.</summary>
    public string? FindVimorFX(BallState state, out bool shouldFadeOut, bool ballCharBehavID)
    {
        shouldFadeOut = false;
        if (Character.GetByID(state.charID) is not { } character)
        {
            return null;
        }

        ID action = ballCharBehavID ? state.charBehaviour : character.state.behaviour;
        if (FindRow(action, character.modelIndex, ballCharBehavID) is not { } row)
        {
            return null;
        }

        // Taken over before the trigger is checked, because a row that starts with the player
        // still decides how its effect fades after the shot. A fade time of zero or less leaves
        // FadeOut with the usual one.
        shouldFadeOut = row.shouldFadeOut;
        _goalInFadeOutDuration = row.goalInFadeOutDuration;
        _noGoalFadeOutDuration = row.noGoalFadeOutDuration;
        if (row.showPercent)
        {
            ShowPercent(character);
        }

        if (row.eventTrigger != EVENT_TRIGGER_BALL || state.behaviour == BallBehaviour.ID.NONE
            || row.ballBehavID != (int)state.behaviour)
        {
            return null;
        }

        followBall = row.followBall;
        return row.ballFxFileName;
    }

    /// <summary>Shows a shot, a block, a steal or a rebound.</summary>
    public void PlayCommonFX(BallState state, out bool shouldFadeOut)
    {
        shouldFadeOut = false;
        if (Character.GetByID(state.charID) is not { } character)
        {
            return;
        }

        bool isShot = state.behaviour == BallBehaviour.ID.SHOOT;
        if (isShot && !state.IsLob())
        {
            ShowPercent(character);
        }

        if ((isShot ? EffectOfShot(state) : EffectOfTouch(state, character)) is { Length: > 0 } name)
        {
            shouldFadeOut = isShot;
            followBall |= isShot;
            // Play hides only the current effect; this also clears away earlier ones, except those
            // that last for ever.
            Stop();
            Play(name);
        }
    }

    protected override void OnFrame()
    {
        // An effect in world space does not hang on the ball, so it has to be moved after it each
        // frame.
        if (followBall && currentItem is { Active: true } shown)
        {
            shown.Transform.Position = Transform.Position;
        }
    }

    private static void ShowPercent(Character shooter)
    {
        if (!ReplayManager.skipCharacterEffect)
        {
            shooter.effect.Play("fx_percent");
        }
    }

    private string EffectOfShot(BallState state)
        => ball.rageShot.IsActivated && VimorEffectTable.Find_charBehavID((int)ball.rageShot.BehaviourID) is { } row
            ? row.ballFxFileName
            : state.threePoint ? threepointEffect : twopointEffect;

    /// <summary>
    /// The guards let an action fall through to null: a VimorPowerBlock shows no common effect. A
    /// pass is judged by its exact behaviour, not by its action type.
    /// </summary>
    private string? EffectOfTouch(BallState state, Character character)
        => (state.behaviour, CharacterBehaviourEx.GetActionType(state.charBehaviour)) switch
        {
            (BallBehaviour.ID.PHYSICS, ActionType.Block) when state.charBehaviour != ID.VimorPowerBlock
                => EffectOfBlock(character.state.category),
            (BallBehaviour.ID.PHYSICS, ActionType.ChipOut) when ball.state.charBehaviour != ID.VimorManualChipout
                => chipOutEffect,
            (BallBehaviour.ID.PHYSICS or BallBehaviour.ID.OWNED, ActionType.Intercept) => interceptEffect,
            (BallBehaviour.ID.PHYSICS or BallBehaviour.ID.OWNED, ActionType.Steal) => stealEffect,
            (BallBehaviour.ID.OWNED, ActionType.Rebound) => reboundEffect,
            (BallBehaviour.ID.PASS, _) when state.charBehaviour == ID.BlockAndPass => blockGoodEffect,
            _ => null,
        };

    /// <summary>
    /// A category that names no block type counts as fail and shows nothing, while "dunkgood" gives
    /// the good effect.
    /// </summary>
    private string? EffectOfBlock(string category)
        => (Enum.TryParse(category, out ShotBlock.Type result) ? result : ShotBlock.Type.fail) switch
        {
            ShotBlock.Type.shootgood or ShotBlock.Type.dunkgood => blockGoodEffect,
            ShotBlock.Type.fail or ShotBlock.Type.forward or ShotBlock.Type.back => null,
            _ => blockBadEffect,
        };
}
