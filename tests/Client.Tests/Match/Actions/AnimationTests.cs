using System.Numerics;
using Sideline;
using Xunit;
using Zanra;

/// <summary>The clips of the real content, as actions ask for them.</summary>
public sealed class AnimationTests : IDisposable
{
    private readonly Players _players = new();

    private AnimationContainer Animations => GameManager.Current.animationContainer;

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

    [Fact]
    public void A_match_loads_its_players_clips_and_the_balls_flights()
    {
        ZanraLobby2Game lobby = ZanraLobby2Game.Instance;
        uint model = (uint)CharacterTable.GetAt(0)!.id;
        lobby.characters = [new() { model = model }, new() { model = model }, new() { model = 987654 }];

        Routine loading = Animations.Run(Animations.Initialization(lobby));
        _players.Run(5);

        Assert.False(loading.IsRunning);
        Assert.Equal([CharacterTable.GetAt(0)!.bodyShape], Animations.charAnims.Keys);
        Vector3 place = new(3, 0, 6);
        BallAnimation scored = BallAnimation.Find(BallBehaviour.Type.RANGE_SHOOT, 1, place, true, 50)!;
        Assert.True(scored.goalIn);
        Assert.True(scored.InsideShootArc(place));
        Assert.False(BallAnimation.Find(BallBehaviour.Type.RANGE_SHOOT, 1, place, false, 50)!.goalIn);

        Animations.DisableBallAnimFind(scored.name);
        Assert.Same(scored, BallAnimation.Find(BallBehaviour.Type.DUNK));
        Animations.EnableBallAnimFind();
        Assert.Equal(BallBehaviour.Type.DUNK, BallAnimation.Find(BallBehaviour.Type.DUNK)!.type);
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
