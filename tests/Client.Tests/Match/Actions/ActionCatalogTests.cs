using Zanra;

public sealed class ActionCatalogTests
{
    [Theory]
    [InlineData(typeof(Floater), "Floater is abstract")]
    [InlineData(typeof(HookShoot), "HookShoot is the action HookShot")]
    [InlineData(typeof(SkyHookShot), "SkyHookShot is the action HookShot")]
    public void A_class_that_would_give_no_action_is_a_fault(Type type, string fault)
        => Assert.Contains(fault, Assert.Single(new ActionCatalog([type]).Faults));

    private abstract class Floater : CharacterBehaviour;

    private class HookShoot : IdleAction
    {
        public override ID charBehavID => ID.HookShot;
    }

    private sealed class SkyHookShot : HookShoot;
}
