/*
 * Checks which voice line is chosen, whether it may interrupt or must wait, and which source plays
 * it. The constructor starts a 3v3 match, stops the computer players and silences the announcer,
 * so that what is heard afterwards comes from the test's own calls or from the throw it sets off.
 * Announcer lines are read through Call and a player's own voice through VoiceOf, both null in
 * silence. Sounds that may be short are gathered in a set while the match runs.
 */
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Line = Zanra.MCU.Voice.Type;

/// <summary>Who says what, and when he may.</summary>
public sealed class VoiceTests : IDisposable
{
    /// <summary>
    /// Player 21 stands in both teams, which gives the user a rival with the same model and voice
    /// for the test of repeated lines.
    /// </summary>
    private readonly HeadlessMatch _match = new(mode: QuickStart.GameMode._3v3, players: [21, 14, 2, 21, 30, 35]);

    public VoiceTests()
    {
        _match.Begin(_match.User);
        // A computer player who went on playing could speak, or move the ball, in the middle of a
        // check.
        Character.GetAll().ForEach(HeadlessMatch.StopBrain);
        Announcer.StopSound();
    }

    private static MCU Announcer => GameManager.Current.npcController.mcu;

    private static SoundManager Sounds => SoundManager.Current;

    private static string? Call => Announcer.IsSpeaking ? Announcer.audioSource!.Clip!.Name : null;

    [Fact]
    public void The_announcer_finds_his_line_in_any_case_and_falls_back_on_one_without_a_type()
    {
        Assert.Equal("call_countdown_five", Announcer.GetAudioClip("COUNTDOWN", Line.Five)?.Name);
        // There is no floater line for a three, so the one without a type is taken.
        Assert.Equal("call_floater", Announcer.GetAudioClip("Floater", Line.ThreePoint)?.Name);
        // The fallback works only one way: a request without a type finds nothing where the lines
        // have types.
        Assert.Null(Announcer.GetAudioClip("GoalIn", Line.Null));
        Assert.Equal((true, false), (Announcer.IsDefaultTiming(ID.Floater), Announcer.IsDefaultTiming(ID.Shoot)));
        Assert.All(
            AssetBundleLoader.LoadAllAsset<SoundClip>(MCU.Folder)!
                .Where(clip => MCVoiceTable.Find_FileName(clip.Name)!.Behaviour is "support" or "walk"),
            clip => Assert.InRange(clip.Length, 1.05, 3));

        // The same request finds a line in the collection used before, but none in this one.
        Announcer.m_selectedCollectionType = MCU.MCVoiceCollection.MCVoiceCollectionType.Female;
        Assert.Null(Announcer.GetAudioClip("Floater", Line.Null));
    }

    [Fact]
    public void A_line_gives_way_only_when_told_to_and_none_is_spoken_when_muted_or_in_highlights()
    {
        Announcer.PlaySound("Countdown", Line.Five);
        // With both flags set against interrupting, the new line is dropped and Five goes on.
        Announcer.PlaySoundMore("Countdown", Line.Four, isStopPlaying: false, isIgnorePlaying: true);
        Assert.Equal("call_countdown_five", Call);
        // Here isStopPlaying cuts Four's rival short although isIgnorePlaying is still true.
        Announcer.PlaySoundMore("Countdown", Line.Three, isStopPlaying: true, isIgnorePlaying: true);
        Assert.Equal("call_countdown_three", Call);
        // Without isIgnorePlaying the running line is replaced too, even though isStopPlaying is
        // false.
        Announcer.PlaySoundMore("Countdown", Line.Two, isStopPlaying: false, isIgnorePlaying: false);
        Assert.Equal("call_countdown_two", Call);

        // One is tried twice, first muted and then unmuted in highlight mode. If either call
        // spoke, Two would no longer be the current line.
        Sounds.isSFXMuted = true;
        Announcer.PlaySound("Countdown", Line.One);
        (Sounds.isSFXMuted, ReplayManager.mode) = (false, ReplayManager.Mode.Highlight);
        Announcer.PlaySound("Countdown", Line.One);
        Assert.Equal("call_countdown_two", Call);
    }

    [Fact]
    public void A_three_is_heard_in_the_net_from_the_announcer_and_from_the_shooter()
    {
        _match.Place(_match.User, 0, 3.5f);
        _match.Throw(_match.User, goalIn: true);
        HashSet<string> heard = [];
        _match.PlayUntil(
            () =>
            {
                // Net, shooter and announcer need not sound in the same frame, so names are
                // collected until the next attack is ready.
                heard.UnionWith(Audio.Current.Voices.Select(voice => voice.Clip.Name));
                return _match.State == GameBehaviour.ID.AttackReady;
            },
            within: 8);
        Assert.Contains("swish_2", heard);
        Assert.Contains("joy_3", heard);
        Assert.Contains(heard, name => name.StartsWith("call_goalin", StringComparison.Ordinal));
    }

    [Fact]
    public void A_missed_dunk_is_heard_at_the_ring_and_called()
    {
        BallAnimation flight = BallAnimation.Find(BallBehaviour.Type.DUNK, 1, Basket.Rim, false, 50)!;
        // The dunk reaches the ring 0.2 s from now, so both sounds have to come within the one
        // second allowed below.
        _match.Ball.SendShootRequest(
            ID.Dunk, BallBehaviour.Type.DUNK, _match.User.charID, GameTime.local, flight.name, false, GameTime.local + 0.2f,
            false, false, Basket.Rim, 0);
        HashSet<string> heard = [];
        _match.PlayUntil(
            () =>
            {
                heard.UnionWith(Audio.Current.Voices.Select(voice => voice.Clip.Name));
                // The clang may have ended by now, as the set remembers it, but the announcer must
                // be speaking his line at this check.
                return heard.Contains("rim_clang_2") && Call?.StartsWith("call_falldown_dunkfail") == true;
            },
            within: 1);
    }

    [Fact]
    public void A_voice_keeps_to_its_hearers_and_does_not_repeat_itself()
    {
        // Single also throws if the line-up no longer holds exactly one such rival.
        Character twin = Character.GetAll()
            .Single(other => other.modelIndex == _match.User.modelIndex && other.team == 1);
        // A rival's call for a pass and his joy at winning are not for the user's ears, whereas
        // his chat is, as the last check shows.
        Assert.False(Sounds.CharacterStateSound("Pass_Request", twin, false));
        Assert.False(Sounds.CharacterStateSound("Win", twin, false));

        _match.User.sound.ChatSound("INGAME_CHAT_sorry");
        Assert.Equal("sigh_1", VoiceOf(_match.User));
        // The twin would say the same line in the same voice right after the user. Another line
        // from the mate is let through, and after 2.1 s the twin may speak as well.
        Assert.False(Sounds.CharacterStateSound("INGAME_CHAT_sorry", twin, false));
        Assert.True(Sounds.CharacterStateSound("INGAME_CHAT_thanks", _match.Mate, false));
        _match.Play(2.1);
        Assert.True(Sounds.CharacterStateSound("INGAME_CHAT_sorry", twin, false));
    }

    [Fact]
    public void A_line_waits_for_its_moment_unless_another_comes_first()
    {
        // A result line starts between 0.4 and 0.6 s later, and on the shared source se instead of
        // the player's own.
        Sounds.CharacterStateSound("Lose", _match.User, bResult: true);
        _match.Play(0.4);
        Assert.NotEqual("sigh_1", Sounds.se!.Clip?.Name);
        _match.Play(0.2);
        Assert.Equal(("sigh_1", null), (Sounds.se.Clip?.Name, VoiceOf(_match.User)));

        // The rival's chat comes while the user's line is still waiting, and so the line is never
        // spoken.
        Sounds.CharacterStateSound("Win", _match.User, bResult: false);
        _match.Opponent.sound.ChatSound("INGAME_CHAT_thanks");
        _match.Play(0.6);
        Assert.Null(VoiceOf(_match.User));
    }

    [Fact]
    public void When_all_of_a_players_sources_are_busy_the_first_is_cut_off()
    {
        CharacterSound sound = _match.Opponent.sound;
        sound.StopAll();
        // The crash sound has four variants, one more than the sources left playing in the check
        // below. The fourth clip therefore takes the source of the first.
        SoundClip[] clips = [.. Sounds.soundBundle["crash"].Select(variant => variant.audioClip!)];
        Array.ForEach(clips, clip => sound.PlaySFX(clip, 1));
        Assert.Equal([false, true, true, true], clips.Select(sound.IsPlayingSFX));
        // An index just past the last source answers false and does not throw.
        Assert.False(sound.IsPlayingSFX(sound.sfxAudioSrcCount));
    }

    public void Dispose() => _match.Dispose();

    /// <summary>
    /// A player without a source and one whose source is silent both give null.
    /// </summary>
    private static string? VoiceOf(Character character)
        => character.Get<SoundSource>() is { IsPlaying: true } source ? source.Clip!.Name : null;
}
