using System.Numerics;
using Sideline;
using Xunit;
using Zanra;

/// <summary>The clips of the real content, as actions ask for them.</summary>
public sealed class AnimationTests : IDisposable
{
    private readonly Players _players = new();

    private AnimationContainer Animations => GameManager.Instance.animationContainer;

    [Fact]
    public void A_match_finds_the_clips_of_its_players_and_lends_the_common_ones()
    {
        Load("MD", "GD");

        CharacterAnimation shot = CharacterAnimation.Find("MD", "jumpshot")!;

        Assert.Same(shot, CharacterAnimation.Find("MD", "JumpShot"));
        Assert.NotSame(shot, CharacterAnimation.Find("GD", "jumpshot"));
        Assert.Same(shot, CharacterAnimation.Find("a shape that nobody has", "jumpshot"));
        Assert.Null(CharacterAnimation.Find("MD", "no such clip"));
        Event release = new(shot);
        Assert.InRange(release.Time, 0.3f, 1.2f);
        Assert.InRange(release.Ball.Y, 1.8f, 3f);
    }

    private void Load(params string[] bodyShapes) => Animations.ResetCharacterAnimationWithNewBodyShapes(bodyShapes);

    public void Dispose() => _players.Dispose();

    private sealed class Event(CharacterAnimation animation)
    {
        private readonly CharacterAnimation.Event _event = animation.FindEvent("ball_out")!;

        public float Time => _event.time;

        public Vector3 Ball => _event.ballPositionAnimSpace;
    }
}
