using Sideline;

namespace Zanra;

/// <summary>The tasks of a story match.</summary>
[StandIn("The tasks of a story match are neither counted nor shown.")]
public partial class UIStoryQuest : Component
{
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

    public void UpdateDisplay(QuestType questType, int questValue)
    {
    }

    public void FadeIn()
    {
    }

    public void UpdateDisplayAll()
    {
    }
}
