namespace Zanra;

/// <summary>Tells the lesson that is being taught, if any, what the ball does.</summary>
internal static class TrainingEvents
{
    public static void Tell(BasicTrainingBehaviour.BasicTrainingEvents lesson, TutorialBehaviour.TutorialEvent step)
    {
        if (GameModeHelper.isBasicTraining)
        {
            BasicTrainingManager.Invoke(lesson);
        }
        else if (GameManager.Current.tutorialManager != null)
        {
            TutorialManager.Invoke(step);
        }
    }
}
