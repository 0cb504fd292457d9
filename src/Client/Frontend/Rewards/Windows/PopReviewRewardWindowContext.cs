/// <summary>The window with what there is to win.</summary>
public sealed class PopReviewRewardWindowContext(List<RewardData> list, string title, string tip) : WUIContext(
    "assets/zanralobby/res/prefab/popwin/popwini/PopRewardsWindow2.prefab", ["ZanraGame_Main/POP", "Ko_GameResult/POP"])
{
    public string title = title;

    /// <summary>Says how it is won.</summary>
    public string tip = tip;
    public List<RewardData> list = list;
    /// <summary>
    /// Keeps its type's default unless the constructor that takes it is used; PopReviewRewardWindow
    /// does not read it.
    /// </summary>
    public StoryPartState partState;

    /// <summary>
    /// Takes the title before the list, the reverse of the primary constructor, and leaves the tip
    /// empty.
    /// </summary>
    public PopReviewRewardWindowContext(string title, List<RewardData> list, StoryPartState partState)
        : this(list, title, "")
    {
        this.partState = partState;
    }

    public PopReviewRewardWindowContext()
        : this([], "", "")
    {
    }
}
