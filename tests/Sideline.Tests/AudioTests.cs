using System.Numerics;

namespace Sideline.Tests;

public sealed class AudioTests : IDisposable
{
    private readonly Engine _engine = new();
    private readonly Recorder _output = new();
    private readonly SoundSource _source;

    public AudioTests()
    {
        _engine.Audio.Output = _output;
        _source = new SceneObject("Speaker").Add<SoundSource>();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void While_the_player_is_asked_something_only_that_is_heard()
    {
        SoundSource click = new SceneObject("Panel").Add<SoundSource>();
        click.Object.Add<Canvas>(canvas => canvas.StopsPlay = true);
        (_source.Clip, click.Clip) = (Clip("crowd", 9), Clip("click", 9));
        _source.Play();
        click.Play();
        _engine.RunsUnseen = false;
        Run(1);
        Assert.Equal((0, 1), ((int)Math.Round(_source.Position), (int)Math.Round(click.Position)));
        Assert.Equal([true, false], _engine.Audio.Voices.Select(voice => voice.IsStill));

        click.Object.Active = false;
        Run(1);
        Assert.Equal(1, _source.Position, 0.1);
    }

    [Fact]
    public void A_clip_ends_by_the_engines_clock_and_a_loop_never_does()
    {
        _source.Clip = Clip("call", 0.5);
        _source.Play();
        Run(0.4);
        Assert.True(_source.IsPlaying);
        _source.Pause();
        Run(1);
        Assert.False(_source.IsPlaying);
        _source.Play();
        Run(0.2);
        Assert.False(_source.IsPlaying);

        _source.Loops = true;
        _source.Play();
        Run(5);
        Assert.True(_source.IsPlaying);
        _source.Object.Active = false;
        Assert.Equal(["+call", "-call", "+call", "-call"], _output.Diary);
    }

    [Fact]
    public void Effects_sound_over_the_music_of_the_same_source()
    {
        _source.Clip = Clip("music", 10);
        _source.Play();
        _source.PlayOnce(Clip("click", 0.1), volume: 0.5f);
        _source.PlayOnce(Clip("clack", 0.1));
        Assert.Equal([1, 0.5f, 1], _engine.Audio.Voices.Select(voice => voice.Volume));

        Run(0.2);

        Assert.Equal("music", Assert.Single(_engine.Audio.Voices).Clip.Name);
    }

    [Fact]
    public void What_is_far_away_is_soft_and_comes_from_its_side()
    {
        new SceneObject("Camera").Add<SoundListener>();
        _source.IsPositioned = true;
        _source.Near = 2;
        _source.Transform.Position = new Vector3(8, 0, 0);
        _source.Clip = Clip("bounce", 1);
        _source.Play();

        SoundVoice voice = Assert.Single(_engine.Audio.Voices);
        Assert.Equal((0.25f, 1), (voice.Volume, voice.Pan));
        _source.IsMuted = true;
        Run(0.1);
        Assert.Equal(0, voice.Volume);
    }

    private static SoundClip Clip(string name, double seconds)
        => new(new BundleItem($"sounds/{name}.ogg", SoundClip.AssetKind, SoundClip.Pack(".wav", seconds, [1, 2])));

    private void Run(double seconds)
    {
        for (int frames = (int)Math.Round(seconds * 60); frames > 0; frames--)
        {
            _engine.Step();
        }
    }

    private sealed class Recorder : ISoundOutput
    {
        public List<string> Diary { get; } = [];

        public void Start(SoundVoice voice) => Diary.Add($"+{voice.Clip.Name}");

        public void Update(SoundVoice voice)
        {
        }

        public void Stop(SoundVoice voice) => Diary.Add($"-{voice.Clip.Name}");
    }
}
