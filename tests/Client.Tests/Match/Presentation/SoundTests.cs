/*
 * Listens to a headless match through the voices that the audio engine holds, since there is no
 * device to record. Listen copies the names of the voices playing at that moment into a set, and
 * the tests call it inside the conditions of PlayUntil, so that short sounds are caught while the
 * match runs. Other tests look at one voice or at the music source directly.
 */
using Sideline;
using Zanra;

/// <summary>The match's sounds as an engine without a device hears them.</summary>
public sealed class SoundTests
{
    [Fact]
    public void A_match_is_heard_from_the_crowds_welcome_over_steps_and_swish_to_the_cheer()
    {
        using HeadlessMatch match = new(seed: 1);
        HashSet<string> heard = [];
        match.PlayUntil(() => Listen(heard) && heard.Contains("crowd_applause_1"), within: 5);
        match.Begin(match.User);
        match.Tilt(1, 0);
        match.PlayUntil(() => Listen(heard) && heard.Contains("footstep_1"), within: 3);

        // The bounces of a dribble do not all sound alike.
        match.PlayUntil(() => Listen(heard) && heard.Count(name => name.StartsWith("ball_asphalt_soft_")) > 2, within: 6);
        match.Tilt(0, 0);
        match.Place(match.User, 0, 6);
        match.Throw(match.User, goalIn: true);
        match.PlayUntil(() => Listen(heard) && heard.IsSupersetOf(["swish_1", "crowd_cheer_2"]), within: 6);

        // The three names are pieces of music, and one match may have played just one of them.
        Assert.Single(heard, name => name is "match_beat" or "rooftop_run" or "iron_net");
    }

    /// <summary>The lobby takes its sounds down before a match.</summary>
    [Fact]
    public void Buttons_and_windows_can_be_heard_in_a_match()
    {
        using HeadlessMatch match = new(lobby: _ => AudioManager.Instance.OnDestroyMgr());
        AudioManager.Instance.PlayClip("close_1");
        Assert.Contains(match.Engine.Audio.Voices, voice => voice.Clip.Name == "close_1");
    }

    [Fact]
    public void The_ring_creaks_under_who_hangs_on_it()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        HashSet<string> heard = [];
        Stage.Current.GoalPostPlay("rim_shake");
        match.Play(0.3);
        // Shaking alone must not creak. Listen stands first, as it fills the set that is then
        // searched.
        Assert.True(Listen(heard) && !heard.Contains("ring_creak"));

        match.Play(1);
        Stage.Current.GoalPostPlay("rim_hang");
        match.PlayUntil(() => Listen(heard) && heard.Contains("ring_creak"), within: 0.3);
    }

    [Fact]
    public void Another_song_follows_where_one_ends_also_after_slow_motion()
    {
        using HeadlessMatch match = new();
        match.SkipOpening();
        SoundSource music = SoundManager.Instance!.bgm!;
        SoundClip first = music.Clip!;
        // The slow stretch must not make the next song come early or late by the clock of the
        // match.
        Time.Scale = 0.25f;
        match.Play(2);
        Time.Scale = 1;
        double heard = 0;
        match.PlayUntil(
            () =>
            {
                // Keeps the last position at which the first song was seen, because the source
                // already tells of the next song when the condition ends. A position of 0.02 or
                // one 0.05 s before the end both pass.
                heard = music.Clip == first ? music.Position : heard;
                return music.Clip != first;
            },
            within: first.Length);

        // The source may have begun it again a frame before.
        Assert.InRange(Math.Min(heard, first.Length - heard), 0, 0.1);
    }

    /// <summary>
    /// The answer is true every time, so that the call can stand before &amp;&amp; in a condition
    /// and still run at each check.
    /// </summary>
    private static bool Listen(HashSet<string> heard)
    {
        foreach (SoundVoice voice in Audio.Current.Voices)
        {
            heard.Add(voice.Clip.Name);
        }

        return true;
    }
}
