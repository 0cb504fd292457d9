using System.Numerics;
using Sideline;
using Zanra;
using Zanra.Network;
using ID = Zanra.CharacterBehaviour.ID;
using Show = (System.Collections.Generic.HashSet<string> Soon, System.Collections.Generic.HashSet<string> All);

/// <summary>
/// Against the computer every action begins in this program; online those of all others begin somewhere else, and only their
/// records come. What is said, heard and seen of them is the same.
/// </summary>
public sealed class SameShowTests : IDisposable
{
    /// <summary>Frames in which the beginning of an action shows, and by which it may show later on one side.</summary>
    private const int Beginning = 20;
    private const int Lag = 10;

    /// <summary>
    /// What these show depends on more: a pass to intercept, a special move of his own, a buff that the authority gives, the
    /// ball.
    /// </summary>
    private static readonly ID[] s_apart =
    [
        ID.Intercept, ID.AutoIntercept, ID.VimorMovingScreen, ID.VimorInterceptCatch, ID.VimorDashSteal, ID.VimorBackRollTurn,
        ID.VimorFailedFadeaway,
    ];

    private readonly HeadlessMatch _match = new();

    private Character Rival => _match.Opponent;

    [Fact]
    public void WhatAnotherBeginsIsSaidHeardAndSeenAlikeWhoeverDecides()
    {
        _match.Begin(_match.User);
        foreach (SkillCommonTable.Row row in SkillCommonTable.GetRowList())
        {
            Rival.skill.GenerateZanraBehaviour((uint)row.skill_id, 1);
        }

        List<(ID Action, CharacterState Record, Show Show)> alone = [];
        foreach (ID id in Enum.GetValues<ID>().Distinct().Except(s_apart))
        {
            if (Rival.GetZanraBehaviour(id) is not { } action)
            {
                continue;
            }

            // Not everybody has every clip.
            action.SetAnimationInventory(reset: true);
            if (action.clips.Items.Length > 0 && action.animationInventory.name == "")
            {
                continue;
            }

            SetClocks(_match.Host.state);
            _match.GiveBall(_match.User);
            Rest();
            action.SetAnimationInventory(reset: true);
            Rival.skill.ProcessZanraBehaviour(id);
            if (Rival.state.behaviour == id)
            {
                alone.Add((id, WireForm.Copy(Rival.state), Watch()));
            }
        }

        MatchServer server = MatchServer.TakeOver(GameMode.MULTI_1ON1);
        List<string> differences = [];
        foreach ((ID action, CharacterState record, Show before) in alone)
        {
            SetClocks(_match.Manager.state);
            Rest();
            Rival.charType = CharacterType.AI_REMOTE;
            (record.time, record.turn) = (GameTime.local, _match.Manager.state.turn);
            server.Say(Message.Channel.CHARACTER_CLIENT(Rival.charID), record);
            Show online = Watch();
            differences.AddRange(before.Soon.Except(online.All).Select(what => $"{action}: {what} only alone"));
            differences.AddRange(online.Soon.Except(before.All).Select(what => $"{action}: {what} only online"));
        }

        Assert.True(differences.Count == 0, string.Join('\n', differences));
        Assert.Contains(alone, each => each.Action == ID.AnkleBreaker && each.Show.Soon.Contains("call_anklebreaker"));
    }

    /// <summary>Every touch of the stick begins a new run, alone as well as online.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoRunsAtHisManWithRaisedArmsKeepsThemUpAsHeSteers(bool isOnline)
    {
        const string Stance = "defensive_check_front";
        HeadlessMatch.StopBrain(Rival);
        _match.Begin(Rival);
        _match.Place(Rival, 0, 5);
        _match.Place(_match.User, 0, 9.5f);
        if (isOnline)
        {
            MatchServer.TakeOver(GameMode.MULTI_1ON1);
        }

        _match.Tilt(-Vector3.UnitZ);
        _match.PlayUntil(() => _match.User.animator.curAnimStateName == Stance, 2);
        for (int i = 0; i < 20; i++)
        {
            _match.Tilt(VectorEx.FromYaw(180 + (i % 6)));
            _match.Play(1 / 60.0);
            Assert.Equal(Stance, _match.User.animator.curAnimStateName);
        }
    }

    public void Dispose() => _match.Dispose();

    /// <summary>The announcer counts down to each end.</summary>
    private static void SetClocks(GameState state) => (state.attackRemainTime, state.matchRemainTime) = (20, 60);

    /// <summary>Has both stand still, until nothing is left of what was before.</summary>
    private void Rest()
    {
        Rival.charType = CharacterType.AI_ORIGINAL;
        _match.Bench(_match.User, -6, 3);
        _match.Bench(Rival, 0, 6);
        Rival.skill.ProcessZanraBehaviour(ID.CharacterMove);
        _match.Play(0.2);
        _match.PlayUntil(() => !Signs().Any(), 5);
    }

    private Show Watch()
    {
        Show show = ([], []);
        for (int i = 0; i < Beginning + Lag; i++)
        {
            _match.Play(1 / 60.0);
            show.All.UnionWith(Signs());
            if (i < Beginning)
            {
                show.Soon.UnionWith(Signs());
            }
        }

        return show;
    }

    /// <summary>
    /// What is heard of the announcer and of the rival, but for his steps and his voice, which rests for a while after each
    /// word; and the effects on the court.
    /// </summary>
    private IEnumerable<string> Signs() => Rival.Object.GetAllInChildren<SoundSource>().Except([Rival.Get<SoundSource>()!])
        .Append(_match.Manager.npcController.mcu.audioSource!).Append(SoundManager.Instance!.se!)
        .Where(source => source.IsPlaying).Select(source => source.Clip!.Name.TrimEnd([.. "_0123456789"]))
        .Except(["footstep", "shoe_squeak", "clock_tick", "clock_tick_last"])
        .Concat(_match.Manager.Find("WorldEffectRoot")!.Children.ToArray()
            .Where(effect => effect.ActiveInScene).Select(effect => effect.Name));
}
