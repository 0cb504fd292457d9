using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Running: the ball is laid here and there, and the pupil fetches it.</summary>
public sealed class BasicTrainingCharacterMove : BasicTrainingBehaviour
{
    /// <summary>Where the ball is laid; at least two places.</summary>
    public Vector3[] pickUpPositions = [];

    private int currentIndex;

    public override ID charBehavID => ID.CharacterMove;

    /// <summary>Lays the ball somewhere else, unless the task is done.</summary>
    public void PlaceTheBall(int taskIndex)
    {
        if (!isCompleteTask(taskIndex))
        {
            SetActiveBall(true);
            currentIndex = RandomEx.SelectNewIndex(pickUpPositions, currentIndex);
            SetBallPosition(pickUpPositions[currentIndex]);
        }
    }

    /// <summary>Says something to a pupil who does not dribble.</summary>
    public void ShowDescriptionIfUsernotHoldBall(string key)
    {
        if (user?.currentBehaviour?.charBehavID == ID.Dribble)
        {
            basicTrainingManager?.ResetTime();
        }
        else
        {
            ShowDialogue(key);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PlaceTheBall(0);
    }
}
