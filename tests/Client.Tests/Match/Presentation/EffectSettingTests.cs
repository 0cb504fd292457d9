/*
 * Plays a 3v3 match for 600 steps of 0.1 s under effect setting 1 and again under 3, and expects
 * equal fingerprints although only the first run shows particles or a trail.
 */
using Zanra;

/// <summary>Effects are only seen.</summary>
public sealed class EffectSettingTests
{
    [Fact]
    public void A_match_is_the_same_with_all_effects_and_with_none()
    {
        (ulong Fingerprint, int MostParticles) all = Play(setting: 1);
        (ulong Fingerprint, int MostParticles) none = Play(setting: 3);
        Assert.Equal(all.Fingerprint, none.Fingerprint);
        Assert.Equal((true, 0), (all.MostParticles > 0, none.MostParticles));
    }

    private static (ulong Fingerprint, int MostParticles) Play(int setting)
    {
        using HeadlessMatch match = new(
            mode: QuickStart.GameMode._3v3, lobby: _ => GlobalConfigureManager.IN_GAME_EFFECT = setting);
        int most = 0;
        for (int step = 0; step < 600; step++)
        {
            match.Play(0.1);
            int shown = match.Engine.Drawables.Particles.Sum(system => system.Count);
            // An emitting trail counts as one, so a maximum of zero rules out both particles and
            // trail at every sample.
            most = Math.Max(most, shown + (match.Ball.m_ballTrail!.Emit ? 1 : 0));
        }

        return (match.Fingerprint(), most);
    }
}
