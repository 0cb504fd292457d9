/// <summary>Shows a character's ratings at his new level, and by how much each has grown.</summary>
public sealed class GameResultHeroAttributeAddDetail : KoWINUIBehaviour
{
    public RatingSheet Sheet = null!;

    public override void Open()
    {
        base.Open();
        if (context is GameResultHeroAttributeAddDetailContext rise)
        {
            Sheet.Show(CharacterDataManager.instance.GetPlayerIdByModelId(rise.Model), rise.Level, rise.LevelBefore);
        }
    }
}
