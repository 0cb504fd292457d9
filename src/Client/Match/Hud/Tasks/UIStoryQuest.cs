using Sideline;

namespace Zanra;

/// <summary>The board with the tasks for the stars of a story match.</summary>
public partial class UIStoryQuest : Component
{
    public Animator? boardAnimator;

    /// <summary>The colours of tasks that have failed, are open and are done.</summary>
    public Color defaultColor = Color.White;
    public Color progressingColor = Color.White;
    public Color completedColor = Color.White;

    public FadeState boardFadeState;
    public List<UIStoryQuestSlot> questSlots = [];

    public enum FadeState
    {
        None = 0,
        FadeIn = 1,
        FadeOut = 2,
    }

    public enum QuestType
    {
        None = 0,
        Win = 1,
        Rebound = 2,
        Blocking = 3,
        Steal = 4,
        ThreePoint = 5,
        TeamScore = 6,
        TwoPoint = 7,
        Assist = 8,
        LooseBall = 9,
        WinOnDurudud = 10,
        WinOnRido = 11,
        UserScore = 12,
        Dunk = 13,
        WinNpointHigherThanOppo = 14,
        OppoScoreLessThanNpoint = 15,
        UserRank = 16,
    }

    public void UpdateDisplayAll() => questSlots.ForEach(slot => slot.UpdateStates(slot.curScore));

    /// <summary>Judges the tasks of one kind anew. The count comes from the match, whatever is given.</summary>
    public void UpdateDisplay(QuestType type, int curCount)
    {
        foreach (UIStoryQuestSlot slot in questSlots)
        {
            if (slot.questType == type)
            {
                slot.UpdateStates(slot.curScore);
            }
        }
    }

    public void FadeIn() => Fade(FadeState.FadeIn);

    public void FadeOut() => Fade(FadeState.FadeOut);

    public void OnFadeToggle() => Fade(boardFadeState == FadeState.FadeIn ? FadeState.FadeOut : FadeState.FadeIn);

    protected override void OnCreated() => boardAnimator ??= Get<Animator>();

    // An animator forgets its parameters while a film hides it.
    protected override void OnEnabled() => Fade(boardFadeState);

    protected override void OnStart()
    {
        questSlots = Object.GetAllInChildren<UIStoryQuestSlot>();
        foreach ((UIStoryQuestSlot slot, Story.Story_Star_Condition task)
            in questSlots.Zip(InGameGuideRewardInterface.GetStoryStarTask()))
        {
            slot.SetDisplayElements(
                (QuestType)task.type,
                Utile.StarCondition(task.type, task.value),
                0,
                task.value,
                UIStoryQuestSlot.QuestState.Progress);
        }

        UpdateDisplayAll();
    }

    private void Fade(FadeState state)
    {
        boardFadeState = state;
        boardAnimator?.SetInteger(nameof(FadeState), (int)state);
    }
}
