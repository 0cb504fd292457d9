using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>
/// One request for each action. A button that a request presses stays down until somebody lets it go.
/// </content>
public sealed partial class AIBehaviourControl
{
    private const float FakeSeconds = 0.08f;
    private const float DiveSeconds = 1;

    /// <summary>Hears whether a requested action has started, and if not, why.</summary>
    public delegate void SkillCallback(bool result, string err);

    public void Shoot()
    {
        StopRoutines();
        input.Shoot();
    }

    public void ShootFake()
    {
        StopRoutines();
        Run(ShootFakeCoroutine());
    }

    public bool Steal()
    {
        // A match server holds the computer's players to the cooldown, too.
        bool rests = !GameModeHelper.singlePlay
            && character.skill.cooldownTime?.IsWaitingCooldown(ID.Steal, out _, bCheckStackCount: true) == true;
        if (rests || GetCharacterBehaviour() is not (ID.CharacterMove or ID.Defstance))
        {
            return false;
        }

        StopRoutines();
        character.skill.GetZanraBehaviour<Steal>()?.StartSteal();
        return true;
    }

    public bool Block()
    {
        // Nobody jumps out of a stumble, as no user could.
        if (character.skill.GetZanraBehaviour<ShotBlock>() is not { } block || !block.CanBehaviour()
            || GetCharacterBehaviour() is ID.AnkleBreaker or ID.Falldown or ID.FalldownAir or ID.Stun
            || Character.GetByID(Ball.Current.state.charID)?.state.charanim is null)
        {
            return false;
        }

        StopRoutines();
        block.ProcessMultiBehaviour();
        return true;
    }

    public void PostUp()
    {
        input.triangle = true;
        MoveTarget(Stage.Current.rim.Position);
        Start(ID.Postup);
    }

    public void Faceup()
    {
        input.rectangle = true;
        Start(ID.Faceup);
    }

    public void Drivein(bool left)
    {
        input.move = left ? -Vector3.UnitX : Vector3.UnitX;
        Start(ID.Drivein);
    }

    public void PostSpin() => Start(ID.Postspin);

    public void CrossOver()
    {
        // A crossover grows out of a drive, by the button: there is nothing to request.
    }

    public void OffenceScreen() => Start(ID.OffenceScreen);

    /// <summary>Calls for the ball. In a network match the computer's calls would go unheeded.</summary>
    public void PassRequest()
    {
        if (GameModeHelper.singlePlay && character.skill.GetZanraBehaviour<CharacterMove>() is { } move)
        {
            move.giveMeTheBallElapsed = 0;
            character.state.giveMeTheBall = true;
        }
    }

    public void Boxout() => Start(ID.Boxout);

    public void CancelBoxout()
    {
        StopRoutines();
        character.GetZanraBehaviour(ID.Boxout)?.OnTriangleInputChanged(false);
    }

    public void CancelPostup() => Stop();

    public void Pass()
    {
        StopRoutines();
        input.Pass();
    }

    /// <summary>Passes; the pass chooses its receiver by itself.</summary>
    public void Pass(Character receiver)
    {
        StopRoutines();
        input.Pass(receiver);
    }

    public void ForcePass(Character receiver)
    {
        StopRoutines();
        input.ForcePass(receiver);
    }

    public bool Dunk()
    {
        input.move = Stage.Current.ToRim(character.position);
        return Start(ID.Dunk);
    }

    public void Layup() => Start(ID.Layup);

    /// <summary>Takes the stance, which chooses its man by itself.</summary>
    public void DefStance(uint charId) => Start(ID.Defstance);

    public void Rebound() => Start(ID.Rebound);

    /// <summary>Has a guard dive for a loose ball; bigger players don't.</summary>
    public void Divingcatch(Character character)
    {
        if (AIControlUtil.IsGuard(character))
        {
            StopRoutines();
            Run(DivingcatchCoroutine());
        }
    }

    public void Spinmove(UserControl.SpinDirection dir)
    {
        StopRoutines();
        character.skill.GetZanraBehaviour<Spinmove>()?.StartSpinmove(dir);
    }

    public void ProcessSkill(
        ID id, Vector3 dir, bool circle, bool cross, bool triangle, bool rectangle, SkillCallback callback)
        => ProcessZanraSkill(id, dir, circle, cross, triangle, rectangle, callback);

    /// <summary>
    /// Sets stick and buttons in the next frame and starts an action, unless another request comes first.
    /// </summary>
    public void ProcessZanraSkill(
        ID id, Vector3 dir, bool circle, bool cross, bool triangle, bool rectangle, SkillCallback callback)
    {
        Run(SkillCoroutine());

        IEnumerator SkillCoroutine()
        {
            yield return null;
            if (ReplayManager.isReplayingMode)
            {
                callback(false, "isReplaying");
                yield break;
            }

            input.move = dir;
            (input.circle, input.cross, input.triangle, input.rectangle) = (circle, cross, triangle, rectangle);
            string refusal = character.skill.GetZanraBehaviour(id) is null ? $"doesn't exist '{id}'"
                : character.m_bIsFreeze ? "characgter is freezing"
                : !character.skill.CanZanraBehaviour(id) ? $"characgter can't behaviour '{id}'"
                : "";
            if (refusal.Length == 0)
            {
                character.skill.ProcessZanraTransition(id);
            }

            callback(refusal.Length == 0, refusal);
        }
    }

    private bool Start(ID id)
    {
        StopRoutines();
        return character.skill.ProcessZanraTransition(id);
    }

    private IEnumerator ShootFakeCoroutine()
    {
        if (input.Shoot())
        {
            yield return Wait.Seconds(FakeSeconds);
            input.OnShootCancelInput();
        }
    }

    private IEnumerator DivingcatchCoroutine()
    {
        if (Ball.Current.IsLooseBall())
        {
            input.cross = true;
            yield return Wait.Seconds(DiveSeconds);
            input.cross = false;
        }
    }
}
