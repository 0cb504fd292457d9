using Sideline;

/// <summary>Shows a character's ratings at his new level, and by how much each has grown.</summary>
public sealed class GameResultHeroAttributeAddDetail : KoWINUIBehaviour
{
    public RatingSheet Sheet = null!;

    /// <summary>Says what he can learn now, which is worth more than a point.</summary>
    public Label News = null!;

    public override void Open()
    {
        base.Open();
        if (context is GameResultHeroAttributeAddDetailContext rise)
        {
            int character = CharacterDataManager.instance.GetPlayerIdByModelId(rise.Model);
            Sheet.Show(character, rise.Level, rise.LevelBefore, LineUp.SkinOf(character).Bonus, isOwn: true);
            News.Text = SkillDataManager.instance.NewsOf(character, rise.LevelBefore, rise.Level);
        }
    }
}
