/*
 * Fills a pop-up from its context as it opens: the title, the tip and a cell for each reward, made
 * from obj_Reward under tsf_rewardParent. It only displays the rewards and gives the account
 * nothing.
 */
using Sideline;

/// <summary>Shows what there is to win, and how.</summary>
[NeedsTweens("ReviewRewardPopIn", "ReviewRewardPopOut")]
public sealed class PopReviewRewardWindow : KoWINUIBehaviour
{
    public NewRewardItem obj_Reward = null!;
    public Transform tsf_rewardParent = null!;
    public Label txt_title = null!;
    public Label txt_storyReviewRewardTip = null!;

    public override void Open()
    {
        base.Open();
        // A context of another type leaves the texts and cells untouched and raises no error,
        // whereas PopRewardsWindow throws in that case.
        if (context is PopReviewRewardWindowContext offer)
        {
            (txt_title.Text, txt_storyReviewRewardTip.Text) = (offer.title, offer.tip);
            Utile.AddChild(
                tsf_rewardParent,
                obj_Reward,
                offer.list,
                (reward, cell) => cell.SetData(reward, NewRewardItem.EnumRewardType.None, 45, ShowEffect: true));
        }
    }

    public override void PlayOpenAni() => CommonFunc.TweenRestartById("ReviewRewardPopIn");

    public override void PlayCloseAni() => CommonFunc.TweenRestartById("ReviewRewardPopOut");

    public void OnClose() => Back();
}
