namespace BackEnd;

/// <summary>What a character can learn.</summary>
/// <param name="Id">The skill, at the level that he would have.</param>
/// <param name="Type">1 an action, 2 a style of one.</param>
/// <param name="Level">From which level of his own on.</param>
public sealed record SkillOffer(int Id, int Type, int Level)
{
    public int Coins => Economy.Rule("skill_coin") + ((Level - 1) * Economy.Rule("skill_level_coin"));

    public int Gems => (int)Math.Ceiling(Coins / (double)Economy.Rule("skill_coins_a_gem"));

    internal int Skill => SkillStep.Of(Id).Skill;
}
