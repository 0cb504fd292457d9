using System.Collections;
using Sideline;

namespace Zanra;

/// <content>What the basket does when the ball meets it.</content>
public sealed partial class Stage
{
    /// <summary>What the post does after a basket, by the scorer's clip.</summary>
    public Dictionary<string, StateInfoStruct> stateInfoDictionary = [];

    /// <summary>Plays the post's shaking.</summary>
    public Animator? goalpost;

    /// <summary>The last dunk that scored was a special move.</summary>
    public bool isVimorDunk;
    public Routine? goalInCoroutine;

    /// <summary>The last dunk that has missed. It may touch the ring more than once.</summary>
    private BallState? _missedDunk;

    /// <summary>A clip of the post and when it begins.</summary>
    public struct StateInfoStruct
    {
        public string clipName;
        public float delay;
    }

    /// <summary>Looks up what the post does after a basket with this clip.</summary>
    public void InitializeRim(string clipName)
    {
        string name = BeforeDot(clipName);
        if (!stateInfoDictionary.ContainsKey(name)
            && CharacterAnimationLoadTable.Find_animation_name(name) is { rimClipName.Length: > 0 } row)
        {
            stateInfoDictionary.Add(name, new StateInfoStruct { clipName = row.rimClipName, delay = row.rimDelay });
        }
    }

    /// <summary>Hears what happens on the ball's recorded flight, in the frame in which it does.</summary>
    public void OnAnimEvent(string evt)
    {
        if (GameModeHelper.isBasicTraining)
        {
            BasicTrainingManager.Instance?.currentTrainingBehaviour.OrNull()?.OnAnimEvent(evt);
        }

        switch (evt)
        {
            case BallAnimation.Event.BackboardCollision when backboardParticle != null:
                backboardParticle.Transform.Position = Ball.Current.position;
                Replay(backboardParticle);
                break;
            case BallAnimation.Event.RimCollision:
                GoalPostPlay(evt);
                Replay(rimParticle);
                RegretDunk(Ball.Current.state);
                break;
            case BallAnimation.Event.GoalIn:
                Celebrate();
                break;
        }
    }

    /// <summary>Has the post answer the scorer's move.</summary>
    public void OnGoalIn(CharacterState characterState)
    {
        if (stateInfoDictionary.TryGetValue(BeforeDot(characterState.charanim), out StateInfoStruct answer))
        {
            goalInCoroutine?.Stop();
            bool isDunk = CharacterBehaviourEx.IsAction(characterState.behaviour, CharacterState.ActionType.Dunk);
            goalInCoroutine = Run(GoalInCoroutine(isDunk, answer.clipName, answer.delay));
        }
    }

    public IEnumerator GoalInCoroutine(bool isDunk, string clipName, float delay)
    {
        if (isDunk)
        {
            PresentDunk();
        }

        yield return Wait.Seconds(delay);
        GoalPostPlay(clipName);
        goalInCoroutine = null;
    }

    public bool IsDunkSuccess()
    {
        Ball ball = Ball.Current;
        if (!ball.state.goalIn)
        {
            return false;
        }

        if (ball.lastOwner is not { } dunker)
        {
            isVimorDunk = false;
            return ball.state.behaviour == BallBehaviour.ID.SHOOT;
        }

        bool isDunk = CharacterBehaviourEx.GetActionType(dunker.state.behaviour) == CharacterState.ActionType.Dunk;
        isVimorDunk = isDunk ? dunker.skill.IsVimorSkill(dunker.state.behaviour) : isVimorDunk;
        return isDunk;
    }

    /// <summary>Plays a clip of the post, unless it still plays one.</summary>
    public bool GoalPostPlay(string evt)
    {
        const string Busy = "isPlaying";
        if (goalpost == null || goalpost.GetBool(Busy))
        {
            return false;
        }

        goalpost.Play(evt, 0, 0);
        return true;
    }

    /// <summary>Shows or hides everything that is drawn of the court.</summary>
    public void RenderStage(bool isRender)
    {
        foreach (Scenery scenery in stage?.GetAllInChildren<Scenery>(inactiveToo: true) ?? [])
        {
            scenery.Enabled = isRender;
        }
    }

    private static string BeforeDot(string name) => name.Split('.', 2)[0];

    private void Celebrate()
    {
        PlayGoalInEffect();

        // Lessons light the place for the next attempt as well.
        if (!GameModeHelper.isNotMainMode)
        {
            setActiveStageObjectsCoroutine = null;
            SetActiveStageObjects(Define.SCREEN_UI_INDEX, false);
        }

        StopRoutines();
        Run(StrechingNet());
        if (Ball.Current.lastOwner is { } scorer)
        {
            OnGoalIn(scorer.state);
        }
    }

    private void RegretDunk(BallState shot)
    {
        if (!shot.goalIn && shot != _missedDunk
            && CharacterBehaviourEx.IsAction(shot.charBehaviour, CharacterState.ActionType.Dunk))
        {
            _missedDunk = shot;
            PresentDunk();
        }
    }

    private void PresentDunk()
    {
        if (!IsDunkSuccess())
        {
            Sound.Play("dunk_fail", true);
            GameManager.Current.npcController.mcu.PlaySound("FallDown", MCU.Voice.Type.DunkFail);
            return;
        }

        Sound.Play("dunk", true);
        Play(isVimorDunk && Ball.Current.lastOwner is { } dunker
            ? goalInDictionary.GetValueOrDefault(dunker.state.behaviour)
            : dunkParticle);
    }
}
