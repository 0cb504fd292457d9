/*
 * Holds both characters still at set places while the court is darkened and the conversation runs.
 * OnEnabled places them and shuts their input, and OnExit lights the court and opens it again.
 * Between the two, and also outside this step, OnGameStateChanged shuts input whenever the match
 * starts waiting.
 */
using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Nobody plays: the conversation goes on.</summary>
public sealed class FreeTutorial : TutorialBehaviour
{
    public Vector3 playerPosition;
    public float playerRotation;
    public Vector3 helperPosition;
    public float helperRotation;

    /// <summary>Darkens the court behind the speakers.</summary>
    public SceneObject? blackScreen { get => field.OrNull(); set; }

    public override ID charBehavID => ID.None;

    public override IEnumerator Initialize()
    {
        // Subscribes during the call itself, not at the first step of the returned enumerator,
        // because this method has no yield. Each further call would add the handler once more.
        GameManager.Instance?.stateChangedDelegate += OnGameStateChanged;
        return base.Initialize();
    }

    public override void OnExit()
    {
        blackScreen?.Active = false;
        ActiveInput(true);
    }

    /// <summary>Nobody plays while the match waits, whichever step is on.</summary>
    public void OnGameStateChanged(GameState nextGameState)
    {
        if (nextGameState.behaviour == GameBehaviour.ID.MatchWaiting)
        {
            ActiveInput(false);
        }
    }

    protected override void OnEnabled()
    {
        blackScreen?.Active = true;
        GameManager.Current.ui.SetCommonUI(false);
        tutorialManager!.ActiveHelper(isAITutorial);
        ResetTasks();
        SetPositionBall();
        user?.Reset(playerPosition, playerRotation);
        SetHelperPosition(helperPosition, helperRotation);
        ActiveInput(false);
        tutorialManager.dialogueManager.HideControlButton();
    }

    private static void ActiveInput(bool value)
    {
        Free(user, value);
        Free(helper, value);
    }

    /// <summary>
    /// Chances return to None whether input opens or shuts, so a Winner setting from an earlier
    /// step ends here. A missing character is skipped.
    /// </summary>
    private static void Free(Character? character, bool value)
    {
        if (character is not null)
        {
            SetChances(character, CharacterStatuesEffect.DefaultMode.None);
            character.input.SetControlEnable(value, value, value, value, value, value);
            character.skill.ProcessZanraTransition(ID.CharacterMove, false);
        }
    }
}
