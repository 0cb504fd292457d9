namespace Zanra;

/// <summary>A receiver spins around his defender straight out of the catch.</summary>
public sealed class QuickPostSpin : Footwork
{
    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.rhandAndlHand,
        Items = ["quick_postspin"],
    };

    public override ID charBehavID => ID.QuickPostSpin;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => true;

    public override bool CanBehaviour()
        => character.IsAttackTeam() && moveInput.LengthSquared() > 0
            && (skill.GetZanraBehaviour(ID.Postup) == null || skill.CanZanraBehaviour(ID.Postup));

    public override void ProcessSingleBehaviour() => StartQuickPostSpin();

    public override void ProcessMultiBehaviour() => StartQuickPostSpin();

    public void StartQuickPostSpin()
    {
        // The hand is the one that is away from the way he goes.
        animationInventory.SetCategory(nameof(ID.QuickPostSpin), isLeft: !isStickLeft);
        RunInventoryClip(yawToRim);
    }

    public override void OnAnimEnd(string animState)
    {
        if (!CeremonyOnAnimEnd() && FinishClip())
        {
            DribbleOrRunOn();
        }
    }
}
