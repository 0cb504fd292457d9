/*
 * Looks up the character that its context names and fills one list with him and another with his
 * skills. It hands itself to the skill cells, which call back for a skill's level and for the
 * preview.
 */
using Sideline;

/// <summary>Lists a character's special move, and what he can learn. Each leads to its preview.</summary>
public sealed class SkillReviewUIWin : KoWINUIBehaviour
{
    public ScrollableAreaController Hero = null!;
    public Label Name = null!;
    public ScrollableAreaController Skills = null!;

    private int HeroId => (context as SkillReviewUIWinContext)?.heroID ?? 0;

    public override void Refresh()
    {
        CharacterData? hero = CharacterDataManager.instance.GetCharacterDataByID(HeroId);
        Hero.Refill(hero is null ? [] : (CharacterData[])[hero]);
        Name.Text = CharacterDataManager.instance.GetLocalName(HeroId);
        // The special move comes first, in an entry made here with just its number and its mark.
        // The cell checks that mark before any level, so the level needed may stay unset.
        Skills.Refill(
            hero is null ? [] : (StudySkillData[])
            [
                new() { id = hero.burstID, isVimorSkill = true },
                .. SkillDataManager.instance.OffersTo(HeroId),
            ],
            this);
    }

    internal int LevelOf(int skill) => UsersDataManager.instance.LevelOf(HeroId, skill);

    internal void Preview(StudySkillData skill)
    {
        CharacterData? hero = CharacterDataManager.instance.GetCharacterDataByID(HeroId);
        Back();
        KoSkillReviewManager.ExibitCharacterSkill(hero?.IsOwnerCharacter == true, 0, skill, hero);
    }
}
