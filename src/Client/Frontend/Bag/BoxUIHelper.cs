using System.Collections;
using Sideline;

/// <summary>Plays a box that opens: what it holds comes out, with a line that names it, and all is gone again.</summary>
public sealed class BoxUIHelper : Component
{
    private const double SecondsShown = 2;

    /// <summary>The box, whose animator's first state opens it.</summary>
    public SceneObject obj_BOX = null!;
    public TextBG txt_reward_Box = null!;

    /// <summary>What the rewards are copies of; its tween has them grow.</summary>
    public RewardItem rewardItem = null!;

    private readonly List<RewardItem> itemList = [];
    private List<RewardData> rewardList = [];

    public void PlayBoxAni(List<RewardData> rewardList)
    {
        // One that is still open closes first.
        Object.Active = false;
        this.rewardList = rewardList;
        Object.Active = true;
        Run(PlayAni());
    }

    public void CreateRewardItem()
    {
        foreach (RewardData reward in rewardList)
        {
            SceneObject copy = rewardItem.Object.Copy(Object);
            copy.Transform.LocalScale = new(0.2f);
            copy.Active = true;
            copy.Get<TweenScale>()?.Init();
            copy.Get<TweenScale>()?.Excute();
            RewardItem item = copy.Get<RewardItem>()!;
            item.SetData(reward);
            itemList.Add(item);
        }

        txt_reward_Box.text = Localization.Localize("恭喜获得")
            + string.Concat(rewardList.Select(reward => string.Format(
                Localization.Localize("BOX_REWARD"), RewardItem.GetRewardNameByType(reward), reward.RewardValue)));
        txt_reward_Box.Object.Active = true;
    }

    /// <summary>Whoever leaves before the end finds a closed box when he comes back.</summary>
    protected override void OnDisabled()
    {
        itemList.ForEach(item => item.Object.Destroy());
        itemList.Clear();
        txt_reward_Box.text = "";
        Object.Active = false;
    }

    private IEnumerator PlayAni()
    {
        txt_reward_Box.text = "";
        txt_reward_Box.Object.Active = false;
        obj_BOX.Active = true;
        Animator box = obj_BOX.Get<Animator>()!;
        AudioManager.Instance.PlayClip("lobby_open");
        do
        {
            yield return null;
        }
        while (box.CurrentState().NormalizedTime < 1);
        AudioManager.Instance.PlayClip("lobby_open");
        CreateRewardItem();
        yield return Wait.Seconds(SecondsShown);
        AudioManager.Instance.PlayClip("lobby_ting");
        Object.Active = false;
    }
}
