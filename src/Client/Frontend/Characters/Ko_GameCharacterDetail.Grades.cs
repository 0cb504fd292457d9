/*
 * Turns a character's ratings and equipped skills into letters for attack, defence and
 * organization. FindRatings comes first: it picks the row of ratings from the data and heroLv that
 * ShowInfo has set, and has GetSkillGradeValue count the skills. ShowGeneralState then adds both
 * shares for each grade, and Grade sets the letter and starts a routine that fills the bar. Called
 * before FindRatings, it would show the numbers of the previous character.
 */
using System.Collections;
using Sideline;

/// <content>Three grades, out of the ratings of his position at his level and the skills that he has in his slots.</content>
public sealed partial class Ko_GameCharacterDetail
{
    private const int MostOfRatings = 60;
    private const float FramesOfBar = 20;

    public Label attackLabel = null!;
    public Label defenseLabel = null!;
    public Label organizeLabel = null!;
    public Bar attackImage = null!;
    public Bar defenseImage = null!;
    public Bar organizeImage = null!;

    /// <summary>
    /// The routine last started for each bar, kept so that the next grade can stop it.
    /// </summary>
    private readonly Dictionary<Bar, Routine> _growing = [];

    public HeroData? heroData { get; private set; }

    public int skillAttack { get; private set; }

    public int skillDefence { get; private set; }

    public int skillPoint { get; private set; }

    /// <summary>The mean of the two largest.</summary>
    public static float GetMaxAttrValue(params float[] values) => values.OrderDescending().Take(2).Sum() * 0.5f;

    /// <summary>The letter of a score, and how full its bar is.</summary>
    public static (string Letter, float Share) GetHeroGrade(float score) => score switch
    {
        > 90 => ("S", 1),
        > 75 => ("A", 0.875f),
        > 60 => ("B", 0.75f),
        > 45 => ("C", 0.5f),
        _ => ("D", 0.25f),
    };

    /// <summary>Counts what the equipped skills are good for. Skills of the kinds 4 to 6 are good for two things.</summary>
    public void GetSkillGradeValue(int characterId)
    {
        // Ids without a record drop out here. A character whom the player lacks has no skills, and
        // a kind that is missing from the lookup counts as 0.
        ILookup<int, SkillData> kinds = (Account.GetPlayerById(characterId)?.equipSkills ?? [])
            .Select(id => SkillDataManager.instance.GetSkillDataByID((int)id))
            .OfType<SkillData>()
            .ToLookup(skill => skill.skillType);
        skillAttack = Worth([1, 4, 5], UsersDataManager.skillTypeCount1, UsersDataManager.skillAttack);
        skillDefence = Worth([2, 4, 6], UsersDataManager.skillTypeCount1, UsersDataManager.skillDefence);
        skillPoint = Worth([3, 5, 6], UsersDataManager.skillTypeCount2, UsersDataManager.skillPoint);

        // Starts from the base value and takes off one step for each skill short of enough, but
        // never goes below the minimum. With a base of 30, a step of 5 and 3 wanted, one fitting
        // skill gives 30 - 5 * 2 = 20. Skills beyond enough add nothing.
        int Worth(int[] counted, int enough, int step) => Math.Max(
            UsersDataManager.skillBaseValue - (step * Math.Max(0, enough - counted.Sum(kind => kinds[kind].Count()))),
            UsersDataManager.skillMinBaseValue);
    }

    public int GetAttackAttr() => heroData is not { } row ? skillAttack : skillAttack + Capped(
        row.layInShot, row.perimeterShot, row.threepointShot, row.dunk, row.jump);

    public int GetDefenseAttr() => heroData is not { } row ? skillDefence : skillDefence + Capped(
        row.block, row.rebound, row.body, row.steal, row.speed);

    public int GetOrganizeAttr() => heroData is not { } row ? skillPoint : skillPoint + Capped(
        row.dribble, row.pass, row.speed);

    /// <summary>Shows the three grades, whose bars fill.</summary>
    public void ShowGeneralState()
    {
        Grade(GetAttackAttr(), attackLabel, attackImage);
        Grade(GetDefenseAttr(), defenseLabel, defenseImage);
        Grade(GetOrganizeAttr(), organizeLabel, organizeImage);
    }

    /// <summary>
    /// Only the two largest ratings count, the fraction is cut off, and the cap comes last: 70, 55
    /// and 40 give 62.5, then 62, then 60.
    /// </summary>
    private static int Capped(params float[] ratings) => Math.Min((int)GetMaxAttrValue(ratings), MostOfRatings);

    private static IEnumerator Fill(Bar bar, float share)
    {
        // Adds a twentieth of the share each frame, so every bar takes about as long whatever its
        // grade; a share of 0.5 grows by 0.025.
        for (float full = 0; full < share; full += share / FramesOfBar)
        {
            bar.Value = full;
            yield return null;
        }

        // The sum of float steps may miss the share slightly, so the exact value is set at the
        // end.
        bar.Value = share;
    }

    private void FindRatings()
    {
        HeroDataManager ratings = HeroDataManager.instance;
        // Above level 1 the row for that level is used; level 1, or a level without a row, falls
        // back to the first row of the position's table. A position that can't be parsed gives
        // null, and the grades then rest on skills alone.
        heroData = Enum.TryParse(data?.position, out HeroDataManager.HeroType position)
            ? (heroLv > 1 ? ratings.GetLevelHeroAttributeDictionary(position).GetValueOrDefault(heroLv) : null)
                ?? ratings.getHeroDataLevelTable(position)?.heroLevelData.FirstOrDefault()
            : null;
        GetSkillGradeValue(data?.characterID ?? 0);
    }

    private void Grade(int score, Label letter, Bar bar)
    {
        (letter.Text, float share) = GetHeroGrade(score);
        // An earlier fill may still be running when the player steps on quickly; two routines
        // would write to the same bar in turn.
        _growing.GetValueOrDefault(bar)?.Stop();
        _growing[bar] = Run(Fill(bar, share));
    }
}
