namespace Zanra;

/// <summary>A dribbler pulls the ball between his legs and steps away from the rim.</summary>
public sealed class CrossoverBack : Footwork
{
    private static readonly ActionClips s_clips = new() { Items = [new("crossover_back") { HasLevel2 = true }] };

    public override ID charBehavID => ID.CrossoverBack;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour()
    {
        StartCrossoverBack();
        Resolve(state);
    }

    public override void ProcessMultiBehaviour() => StartCrossoverBack();

    public void StartCrossoverBack()
    {
        animationInventory.SetCategory(nameof(ID.CrossoverBack));
        BeginClip(position.YZero(), yawToRim, animationInventory.name);
        FadeInAndCollide();
        StopInNetworkPlay();
        Announce();
    }

    public override void Resolve(CharacterState record) => RewardDrive();

    public override void OnAnimEnd(string animState)
    {
        if (server)
        {
            DribbleOrRunOn();
        }
    }
}
