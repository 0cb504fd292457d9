/*
 * Turns a name of the form kind:number into a running training that shows the action with that
 * number. Open parses the name, goes through the title and a fresh login, then hands the id to the
 * method for that kind. Each of these starts its own mode, waits until the game has loaded and its
 * manager exists, and throws a FormatException if the action isn't found there.
 */
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Opens what teaches an action: "Lesson:15", "Tutorial:101", "Drill:301".</summary>
internal static class TrainingVisit
{
    private const int Groups = 3;
    private const uint Court = 6;

    /// <summary>Goes there if the name is one of these.</summary>
    /// <returns>Whether it is.</returns>
    public static bool Open(string name, Action<Func<bool>, string> wait)
    {
        // Anything but two parts with a whole number second, such as "Lobby" or "a:b:3", gives
        // false, and ScreenVisit goes on to look for a screen of that name.
        if (name.Split(':') is not [string kind, string number] || !int.TryParse(number, out int id))
        {
            return false;
        }

        // Chosen before the title is loaded, so an unknown kind fails without a login.
        Action<ID, Action<Func<bool>, string>> open = kind.ToLowerInvariant() switch
        {
            "lesson" => OpenLesson,
            "tutorial" => OpenStep,
            "drill" => OpenDrill,
            _ => throw new FormatException($"\"{kind}\" is no kind of training: these are Lesson, Tutorial and Drill."),
        };
        ScreenVisit.GoToTitle(wait);
        ScreenVisit.LogIn(wait);
        open((ID)id, wait);
        return true;
    }

    private static void OpenLesson(ID id, Action<Func<bool>, string> wait)
    {
        // Which group teaches an action is known only once its lessons run, so the groups are
        // started in turn until one does.
        for (int group = 1; group <= Groups; group++)
        {
            GlobalConfigureManager.BASIC_TRAINING_SUB_TYPE = group;
            // The manager of the group before may still be there, fully loaded; comparing with it
            // keeps the wait from ending on the old lessons.
            GameManager? left = GameManager.Instance;
            SinglePlay.StartAsPupil(ZanraLobby2Game.GameMode.BASIC_TRAINING, Court);
            wait(
                () => IsReady && GameManager.Instance != left && GameManager.Current.basicTrainingManager is not null,
                "the lessons");
            if (GameManager.Current.basicTrainingManager!.Teaches(id))
            {
                GameManager.Current.basicTrainingManager.UpdateCurrentBehaviour(id);
                return;
            }
        }

        throw new FormatException($"There is no lesson {(int)id}.");
    }

    private static void OpenStep(ID id, Action<Func<bool>, string> wait)
    {
        SinglePlay.StartTutorial();
        wait(() => IsReady && GameManager.Current.tutorialManager is not null, "the tutorial");
        DialogueManager conversation = GameManager.Current.tutorialManager!.dialogueManager;
        if (!conversation.JumpTo(id))
        {
            throw new FormatException($"The tutorial has no step {(int)id}.");
        }

        // Clicks through the talk until its dialog closes, which leaves the step itself in view.
        while (conversation.createdDialog.Object.Active)
        {
            conversation.createdDialog.OnPointClick();
        }
    }

    /// <summary>
    /// Starts with the first owner of the move whom the account has; if there is none, as for an
    /// ordinary action, the character id passed on is 0.
    /// </summary>
    private static void OpenDrill(ID id, Action<Func<bool>, string> wait)
    {
        // A special move is its owners'.
        SinglePlay.StartFreeCourt(VimorTable.FindAll_charBehavID((int)id)
            .Select(static row => row.characterID)
            .FirstOrDefault(static owner => UsersDataManager.instance.GetPlayerById(owner) is not null));
        wait(() => IsReady && GameManager.Current.trainingManager is not null, "the skill training");
        TrainingManager training = GameManager.Current.trainingManager!;
        if (training.ui?.skillView.GetItem((int)id) is not { } skill)
        {
            throw new FormatException($"Nobody in this account trains {(int)id}. With --lines 60 it has everybody.");
        }

        skill.OnButtonClicked();
    }

    private static bool IsReady => GameManager.Instance is { m_bLoadedAll: true };
}
