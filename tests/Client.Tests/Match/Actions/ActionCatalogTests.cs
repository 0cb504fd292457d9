using Zanra;

public sealed class ActionCatalogTests
{
    [Theory]
    [InlineData(typeof(Floater), "Floater is abstract")]
    [InlineData(typeof(HookShoot), "HookShoot is the action HookShot")]
    [InlineData(typeof(SkyHookShot), "SkyHookShot is the action HookShot")]
    public void A_class_that_would_give_no_action_is_a_fault(Type type, string fault)
        => Assert.Contains(fault, Assert.Single(new ActionCatalog([type]).Faults));

    /// <summary>Else nobody who asks takes it for one. The second effort that a card gives is meant to pass for none.</summary>
    [Fact]
    public void Every_shot_is_of_a_shots_kind()
        => Assert.All(
            typeof(SkillShot).Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(SkillShot)) && type != typeof(CenterTenacity)),
            type => Assert.True(CharacterBehaviourEx.IsShootAction(Enum.Parse<CharacterBehaviour.ID>(type.Name, ignoreCase: true))));

    private abstract class Floater : CharacterBehaviour;

    private class HookShoot : IdleAction
    {
        public override ID charBehavID => ID.HookShot;
    }

    private sealed class SkyHookShot : HookShoot;
}
