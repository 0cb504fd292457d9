using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>A piece of the puzzle. Until it is turned over it shows what lies under it, and then its part of the picture.</summary>
public sealed class PuzzlePiece : Component
{
    public SceneObject Cover = null!;
    public NewRewardItem Gift = null!;

    public void Show(JToken entry)
    {
        Cover.Active = entry.Int("status") == 0;
        RewardData.ParseRewardJsonList(entry.Field("rewards"), out List<RewardData> rewards);
        Gift.SetData(rewards[0]);
    }
}
