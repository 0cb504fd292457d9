using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The break between two lessons: the menu shows, and the trainer tells what there is to learn.</summary>
public sealed class BasicTrainingContrast : BasicTrainingBehaviour
{
    public override ID charBehavID => ID.None;

    public override void OnExit()
    {
        base.OnExit();
        UIDialog.Instance.okButton.Clicked.Remove(DisablePanel);
        basicTrainingManager?.StopBeginnerIntro();
    }

    // A break has nobody to place but the user, so it does none of what a lesson begins with.
    protected override void OnEnabled()
    {
        UIGame hud = GameManager.Current.ui;
        hud.plays.buttonRoot.OrNull()?.Active = false;
        ShowSpecialButton(false);
        hud.SetCommonUI(false);
        uiController?.Frame(null, "");
        ResetTasks();
        SetActiveUser(true);
        SetUserPosition(startUserPosition, startUserYaw);
        BasicTrainingManager manager = basicTrainingManager!;
        manager.SetActiveHelper(false);
        manager.SetActiveSupporter(false);
        manager.SetActiveHealer(false);
        manager.introSkipped = false;
        manager.StartBegginerIntro();
        foreach (Character? each in (ReadOnlySpan<Character?>)[user, helper, supporter])
        {
            SetChances(each, CharacterStatuesEffect.DefaultMode.None);
        }

        if (manager.IsAllCleared())
        {
            Congratulate(manager);
        }
    }

    private static void DisablePanel() => basicTrainingManager?.DisablePanel();

    private static void Congratulate(BasicTrainingManager manager)
    {
        uiController?.panel.Active = true;
        BasicTrainingManager.GroupDialogue group = manager.groupDialogue[manager.prefs.currentGroup - 1];
        UIDialog.ShowOk(Localization.Localize(group.allClearDialogueKey));
        UIDialog.Instance.okButton.Clicked.Add(DisablePanel);
    }
}
