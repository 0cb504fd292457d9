using System.Numerics;
using Zanra;
using Zanra.Serving;
using ActionType = Zanra.CharacterState.ActionType;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Many shots are allowed only in an area. Who stands at its edge has the server's copy of him beside it.</summary>
public sealed class ShotEdgeTests
{
    /// <summary>Metres that the server leaves a copy beside its player.</summary>
    private const float Beside = 0.09f;

    private static Character Shooter => Character.GetByID(1)!;

    /// <summary>At the edge far from the ring, and at the one near it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void WhoMayJustShootFromWhereHeStandsShoots(int side)
    {
        using Arena arena = new(
            Arena.RoomOf(GameMode.MULTI_1ON1, 2, 600), prepare: static server => server.Do(KeyMasher.TeachAll));
        Machine user = arena.Join(1);
        _ = new Impostor(arena, 2);
        HonestPeerTests.BeginWithBallAt(arena, 1);
        ID[] shots = [.. Enum.GetValues<ID>().Distinct().Where(shot => HasEdge(shot, side))];
        Assert.Contains(ID.DriveinJumpShot, shots);
        List<string> wrong = [];
        foreach (ID shot in shots)
        {
            Begin(arena, user, shot, side);
            ID before = Array.Find([ID.Dribble, ID.Shoot, ID.Drivein, ID.Postspin], Shooter.GetZanraBehaviour(shot)!.GrowsFrom);
            if (before != ID.Dribble)
            {
                user.Do(before, static before => Character.user!.skill.ProcessZanraTransition(before, true));
                arena.Play(0.15);
            }

            Here.TakeNewRefusals();
            Shooter.Transform.Position = BeyondEdgeOf(shot, side);
            user.Do(((int)shot, side), static with =>
            {
                Shooter.Transform.Position = EdgeOf((ID)with.Item1, with.side);
                Shooter.skill.ProcessZanraTransition((ID)with.Item1, true);
            });
            arena.Play(0.1);
            if (Shooter.state.behaviour != shot)
            {
                wrong.Add($"{shot} out of {before}: {Shooter.state.behaviour} {string.Join(' ', Here.TakeNewRefusals())}");
            }

            user.Do(static () => Messenger.Send(Message.Channel.BALL_SERVER, new ShootCancelReq { charID = 1 }));
            arena.Play(0.1);
        }

        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>The shooter stands near the edge with the ball, and nobody near him.</summary>
    private static void Begin(Arena arena, Machine user, ID shot, int side)
    {
        GameState match = ServedMatch.Host.state;
        (match.behaviour, match.attackTeam, match.attackRemainTime) = (GameBehaviour.ID.Playing, 0, 20);
        match.matchRemainTime = 300;
        ServedMatch.Host.ChangeGameState();
        ServedMatch.Host.ResetBallPosition(Shooter.position);
        Ball.Current.SendOwnBallRequest(1, GameTime.local, ID.Keep);
        arena.Play(0.2);
        Array.ForEach([arena.Server, user], each => each.Do(((int)shot, side), static with =>
        {
            Learn((ID)with.Item1);
            Shooter.Stand();
            Shooter.Reset(EdgeOf((ID)with.Item1, with.side), 0);
            Character.GetByID(2)!.Reset(new Vector3(6, 0, 2), 0);
        }));
        arena.Play(1);
    }

    private static bool HasEdge(ID shot, int side)
    {
        if (CharacterBehaviourEx.GetActionType(shot) is not (ActionType.Jumpshot or ActionType.Postupshot))
        {
            return false;
        }

        Learn(shot);
        return Shooter.GetZanraBehaviour(shot) is { areaPresetStruct.isInitialized: true } action
            && !action.MayBeginAt(BeyondEdgeOf(shot, side));
    }

    /// <summary>Gives him the special shots of others, too.</summary>
    private static void Learn(ID shot)
    {
        if (Shooter.skill.GenerateZanraBehaviour(shot, 1) is { } action)
        {
            action.Initialize();
            action.Enabled = false;
        }
    }

    /// <summary>The last place in front of the ring from which a shot is allowed, on one side of its area.</summary>
    private static Vector3 EdgeOf(ID shot, int side)
    {
        Vector3 place = Stage.Current.rim.Position.YZero() - ((side > 0 ? 9 : 0) * Vector3.UnitZ);
        while (!Shooter.GetZanraBehaviour(shot)!.MayBeginAt(place))
        {
            place.Z += side * 0.01f;
        }

        return place;
    }

    private static Vector3 BeyondEdgeOf(ID shot, int side) => EdgeOf(shot, side) - (side * Beside * Vector3.UnitZ);
}
