using System.Numerics;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;

public sealed class BlockReachTests : IDisposable
{
    private const int Floater = 201;

    private HeadlessMatch _match = null!;

    public void Dispose() => _match.Dispose();

    /// <summary>A shooter who flies has left the man before him behind when the ball leaves his hands.</summary>
    [Theory]
    [InlineData(14, ID.ShotBlock)]
    [InlineData(23, ID.VimorExBlockAndCatch)]
    public void Who_guards_a_shooter_closely_can_block_him(int blocker, ID block)
    {
        _match = new HeadlessMatch(
            players: [21, 2, 35, blocker, 4, 42], lobby: lobby => lobby.characters[0].skillinfos = [new() { id = Floater, level = 1 }]);
        _match.SkipOpening();

        // Who has any chance of it has it for sure.
        _match.Opponent.helper.CreateRune((int)Modifier.AllShotBlockAbs, 5, 0, 0);
        foreach ((ID shot, float distance) in ((ID, float)[])[(ID.Shoot, 5), (ID.Layup, 2.6f), (ID.Dunk, 2), (ID.Floater, 3.3f)])
        {
            Assert.Contains(Enumerable.Range(3, 15), twentieths => IsBlocked(shot, distance, block, twentieths * 0.05f));
        }
    }

    private bool IsBlocked(ID shot, float distance, ID block, float after)
    {
        (Character shooter, Character guard) = (_match.User, _match.Opponent);
        (_match.Host.state.behaviour, _match.Host.ball.state.goalIn) = (GameBehaviour.ID.Playing, false);
        _match.Host.ChangeGameState();
        shooter.skill.ProcessZanraTransition(ID.CharacterMove, true);
        _match.GiveBall(shooter);
        _match.Bench(guard, 0, Basket.Rim.Z - distance + 1.2f);
        _match.Place(shooter, 0, Basket.Rim.Z - distance);
        _match.Tilt(shot == ID.Shoot ? Vector3.Zero : Vector3.UnitZ);
        _match.Play(0.02);
        Assert.True(shooter.skill.ProcessZanraTransition(shot, true));
        _match.Tilt(Vector3.Zero);
        _match.Play(after);
        guard.skill.vimor!.Maximize();
        bool isShooting = shooter.state.behaviour == shot;
        guard.skill.ProcessZanraTransition(block, true);
        bool isBlocked = isShooting && guard.state is { success: true } jump && jump.behaviour == block;
        _match.Play(0.3);
        return isBlocked;
    }
}
