using Sideline;

/// <summary>One of a season's rewards, with its name and a sparkle.</summary>
public sealed class SeasonRewardItem : RewardItem
{
    /// <summary>Holds the sparkle.</summary>
    public SceneObject iconTran = null!;
    public Label RewardCountLabel_Mesh = null!;
    public Label desText = null!;

    public override void SetData(RewardData reward, bool showName = false, LuaTable? table = null)
    {
        base.SetData(reward, showName, table);
        RewardCountLabel?.Object.Active = false;
        (RewardCountLabel_Mesh.Text, desText.Text) = ($"x {reward.RewardValue}", GetRewardNameByType(reward));
        Utile.DestroySlotAllChild(iconTran);
        ResultEffect.Put("assets/zanralobby/res/effect/Result_Reward.prefab", iconTran);
    }
}
