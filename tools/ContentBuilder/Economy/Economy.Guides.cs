using Config;

namespace Sideline.ContentBuilder;

internal sealed partial class Economy
{
    /// <summary>What the steps of the tutorial give, in the form of a reply, which scripts can read.</summary>
    public BundleItem TutorialGifts() => Json("in_game_rewards.txt", new object[]
    {
        new
        {
            detail = Own("guide_rewards").Where(row => row.Text("guide") == "tutorial")
                .ToDictionary(row => row.Text("id"), row => Describe(row.Rewards("rewards"))),
        },
    });
}
