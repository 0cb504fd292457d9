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
        match.Tilt(0, 0);
        match.Throw(match.User, goalIn: true);
        match.PlayUntil(() => Listen(heard) && heard.Contains("crowd_cheer_2"), within: 6);

        Assert.Contains("match_beat", heard);
        Assert.Contains("swish_1", heard);
    }

    private static bool Listen(HashSet<string> heard)
    {
        foreach (SoundVoice voice in Audio.Current.Voices)
        {
            heard.Add(voice.Clip.Name);
        }

        return true;
    }
}
