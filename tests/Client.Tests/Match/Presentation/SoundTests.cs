using Sideline;
using Zanra;

/// <summary>The match's sounds as an engine without a device hears them.</summary>
public sealed class SoundTests
{
    [Fact]
    public void A_match_is_heard_from_the_crowds_welcome_to_the_swish_and_the_cheer()
    {
        using HeadlessMatch match = new(seed: 1);
        HashSet<string> heard = [];
        match.PlayUntil(() => Listen(heard) && heard.Contains("crowd_applause_1"), within: 5);
        match.Begin(match.User);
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
