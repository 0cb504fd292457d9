using Sideline;

/// <summary>A reward on the result screen, where it sparkles and its count is written large.</summary>
public sealed class ResultRewardItem : RewardItem
{
    private const string Sparkle = "assets/zanralobby/res/effect/Result_Reward.prefab";

    /// <summary>What the sparkle is put on.</summary>
    public SceneObject iconTran = null!;

    /// <summary>The count.</summary>
    public Label? RewardCountLabel_Mesh;

    /// <summary>The count once more, as its shadow.</summary>
    public Label? RewardCountLabel_Mesh2;

    /// <summary>Says that it is for a new level, and not for the match.</summary>
    public SceneObject? LevelMark;

    /// <inheritdoc/>
    public override void SetData(RewardData reward, bool showName = false, LuaTable? table = null)
    {
        base.SetData(reward, showName, table);
        RewardCountLabel?.Object.Active = false;
        if (RewardCountLabel_Mesh is { } front && RewardCountLabel_Mesh2 is { } behind)
        {
            front.Text = behind.Text = RewardCountLabel?.Text ?? "";
        }

        ResultEffect.Put(Sparkle, iconTran);
    }
}
