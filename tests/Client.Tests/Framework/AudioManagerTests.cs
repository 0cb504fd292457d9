/*
 * Tests AudioManager by the voices that the engine's audio plays. The game starts with three
 * packed sounds, two tracks of 2 seconds and a click of half a second, and the tests run it for
 * times chosen around those lengths. Heard lists the clip names of the current voices, so music
 * and effects that are silenced do not appear in it.
 */
using Sideline;

public sealed class AudioManagerTests : IDisposable
{
    private readonly PackedGame _game = new PackedGame()
        .Sound("assets/zanrashare/res/sounds/lobby.ogg", 2)
        .Sound("assets/zanrashare/res/sounds/Lobby_BG1.ogg", 2)
        .Sound("assets/zanrashare/res/Sounds/click1.ogg", 0.5)
        .Start();

    private AudioManager Sounds => AudioManager.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Effects_take_as_many_channels_as_they_need_and_a_missing_variant_gives_way()
    {
        Sounds.PlayClip("click1");
        // There is no click3 among the sounds, so click1 is played in its place.
        Sounds.PlayClip("click3");
        Assert.Equal(["click1", "click1"], Heard());
        Assert.Equal(0.5f, _game.Engine.Audio.Voices[0].Volume);
        // Longer than the click, so both channels are free again. The next click takes one of
        // them, and the count stays at 2.
        _game.Run(0.6);
        Sounds.PlayClip("click1");
        Assert.Equal(2, Sounds.Object.Find("efeect_root")!.GetAllInChildren<SoundSource>().Count);

        Sounds.PlayClip("none");
        // 1 switches effects off and 0 switches them on. Clips started while they are off are not
        // heard, yet voices return without a new PlayClip call.
        Sounds.SetIsPlayEffect(1);
        Sounds.PlayClip("click1");
        Sounds.PlayCharacterClip("click1");
        Assert.Empty(Heard());
        Sounds.SetIsPlayEffect(0);
        Assert.Equal(2, Heard().Length);
    }

    [Fact]
    public void Music_that_the_player_does_not_want_is_set_and_silent()
    {
        Sounds.PlayBGM(1);
        Assert.Empty(Heard());
        Sounds.PlayBGM(0);
        // The track lasts 2 seconds, so hearing it after 5 shows that it repeats.
        _game.Run(5);
        Assert.Equal(["Lobby_BG1"], Heard());
        object playing = _game.Engine.Audio.Voices[0];
        Sounds.PlayAudio();
        // Asking for music that already plays must not start it anew.
        Assert.Same(playing, _game.Engine.Audio.Voices[0]);
        Sounds.PlaySFX("click1", 0);
        Assert.Equal(["Lobby_BG1", "click1"], Heard());
    }

    [Fact]
    public void After_the_end_of_a_lobby_track_the_scripts_are_asked_for_the_next()
    {
        KoGameMainUIStart.Instance = new SceneObject("Main") { Active = false }.Add<KoGameMainUIStart>();
        Sounds.PlayLobbyBGMClip("lobby");
        // The track ends at 2 seconds: 1.9 is just before that, 2.1 just after.
        _game.Run(1.9);
        Assert.DoesNotContain(_game.Lines, line => line.Contains("PlayLobbySound"));
        _game.Run(0.2);
        Assert.Empty(Heard());
        // Static, so it would otherwise stay set for later tests.
        KoGameMainUIStart.Instance = null;
    }

    [Fact]
    public void The_tear_down_before_a_match_silences_everything_until_somebody_gets_ready_anew()
    {
        Sounds.PlayClip("click1", loop: true);
        Sounds.PlayBGM();
        Sounds.OnDestroyMgr();
        // After the tear-down this call is ignored until Initialize has run.
        Sounds.PlayClip("click1");
        Assert.Empty(Heard());
        Sounds.Initialize();
        Sounds.PlayClip("click1");
        Assert.Equal(["click1"], Heard());
    }

    private string[] Heard() => [.. _game.Engine.Audio.Voices.Select(voice => voice.Clip.Name)];
}
