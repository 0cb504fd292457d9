/*
 * Applies the lists in testHelpersData to the character through the same Create methods that build
 * real modifiers. A missing or empty list leaves the modifiers of its kind as they are. Apart from
 * the mentors, the old source is cleared first, so that its modifiers are destroyed before new
 * ones come.
 */
namespace Zanra;

/// <content>Trying modifiers out on a character in a running match.</content>
public sealed partial class CharacterHelper
{
    public CharacterHelperTestData? testHelpersData;

    public void TestCreateMentors()
    {
        if (testHelpersData is { mentor_list.Count: > 0 } test)
        {
            CreateMentors([.. test.mentor_list.Select(id => (int)id)]);
        }
    }

    public void TestCreateSynergy()
    {
        if (testHelpersData is { synergy_list.Count: > 0 } test)
        {
            synergy?.Clear();
            CreateSynergy(test.synergy_list);
        }
    }

    public void TestCreatePotential()
    {
        if (testHelpersData is { potential_list.Count: > 0 } test)
        {
            potential?.Clear();
            CreatePotential(test.potential_list);
        }
    }

    public void TestCreateSkillup()
    {
        if (testHelpersData is not { skillup_list.Count: > 0 } test)
        {
            return;
        }

        // Cleared even if each entry is then skipped because the character lacks the skill.
        skillup?.Clear();
        foreach (CharacterHelperTestData.test_skillup entry in test.skillup_list)
        {
            if (character!.GetZanraBehaviour((CharacterBehaviour.ID)entry.skill_id) is not { } action)
            {
                continue;
            }

            // Only a changed level needs the animations reset, but CreateSkillUp runs either way,
            // since the modifiers were just cleared.
            if (action.level != entry.level)
            {
                action.level = (uint)entry.level;
                action.ResetSetAnimationInventory();
            }

            CreateSkillUp(entry.skill_id, entry.level);
        }
    }

    public void TestCreateRune()
    {
        if (testHelpersData is not { rune_list.Count: > 0 } test)
        {
            return;
        }

        rune?.Clear();
        foreach (CharacterHelperTestData.test_runes entry in test.rune_list)
        {
            CreateRune(entry.effect_id, entry.value, 0, 0);
        }
    }
}
