using Sideline;

/// <summary>Only holds the particles beside it, which draw new chances at every play by themselves.</summary>
public sealed class EffectRandomSeed : Component
{
    public ParticleSystem? particleSystem { get; private set; }

    protected override void OnCreated() => particleSystem = Get<ParticleSystem>();
}
