using System.Numerics;
using Sideline;
using Zanra;
using Zanra.Serving;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>Who changes from player to player finds each as if he had played him from the start.</summary>
public sealed class HandOverTests
{
    private const int Moments = 24;
    private const int Drive = 2;

    private static readonly uint[] s_team = [1, 3, 5];

    /// <summary>Three who have a mark at the rim.</summary>
    private static readonly int[] s_marked = [21, 5, 12];
    private static readonly Key[] s_keys = [HeadlessMatch.Drive, HeadlessMatch.Defend, HeadlessMatch.Pass];

    [Fact]
    public void WhomTheUserTakesOverHasAllThatWasHisFromTheStart()
    {
        Dictionary<(int Moment, uint Player), string[]> whole = [];
        foreach (uint player in s_team)
        {
            Play(_ => player, isRestless: false, (moment, seen) => whole[(moment, player)] = seen);
        }

        List<string> wrong = [];
        Play(Next, isRestless: true, (moment, seen) =>
        {
            string[] expected = whole[(moment, Next(moment))];
            wrong.AddRange(expected.Except(seen).Select(line => $"{moment} lacks {line}"));
            wrong.AddRange(seen.Except(expected).Select(line => $"{moment} has   {line}"));
        });
        Assert.Empty(wrong);

        static uint Next(int moment) => s_team[moment % 3];
    }

    /// <summary>With each of his three, while his client believes every time that somebody gets a hand on the pass.</summary>
    [Fact]
    public void APassTakesTheUserAlongAndLeavesTheHandsAtOnce()
    {
        using Arena arena = new(
            RoomOf((player, _) => player with { Skills = [new((uint)ID.JumpShotFakePass)] }), milliseconds: 100);
        Machine[] all = Begin(arena, out Machine user);
        user.Do(static () => Define.INTERCEPT_PERCENT_MIN = 100);
        Dictionary<bool, List<double>> seconds = new() { [false] = [], [true] = [] };
        foreach ((bool isShooting, uint passer) in seconds.Keys.SelectMany(kind => s_team.Select(player => (kind, player))))
        {
            user.Do(passer, Take);
            Place(arena, all, passer);
            arena.Play(0.4);
            if (isShooting)
            {
                user.Do(static () => Here.SetKey(HeadlessMatch.Shoot, true));
                arena.Play(0.15);
            }

            user.Do(static () => Here.SetKey(HeadlessMatch.Pass, true));
            long pressed = arena.Frame;
            arena.PlayUntil(() => user.Ask(static () => Ball.Current.state.behaviour == BallBehaviour.ID.PASS), 1, "the pass");
            seconds[isShooting].Add((arena.Frame - pressed) / 60.0);
            user.Do(static () => Array.ForEach([HeadlessMatch.Shoot, HeadlessMatch.Pass], key => Here.SetKey(key, false)));
            Assert.Equal(Receiver(user), user.Ask(static () => Character.userCharID));
            Assert.NotEqual(passer, Receiver(user));
            arena.Play(1);
            Assert.False(user.Ask(passer, static passer => Character.GetByID(passer)!.Known.CallsForBall));
        }

        Assert.All(seconds.Values, each => Assert.InRange(each.Max() - each.Min(), 0, 0.04));

        static uint Receiver(Machine user) => user.Ask(static () => Ball.Current.state.passReceiver);
    }

    [Fact]
    public void EveryAttackFindsTheUserAtWhoeverStartsWithTheBall()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_3ON3_TEAMCONTROL, 1, 300), milliseconds: 50);
        Machine user = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        HashSet<uint> starters = [];
        for (int attack = 0; attack < 6; attack++)
        {
            ServedMatch.Host.state.attackRemainTime = 0.1f;
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.AttackReady, 8, "the next attack");
            arena.Play(0.5);
            (uint starter, uint played, bool isOwn) = user.Ask(static () => (
                Ball.Current.owner!.charID, Character.userCharID, Character.user!.IsAttackTeam()));
            Assert.Equal(isOwn, starter == played);
            starters.UnionWith(isOwn ? [starter] : []);
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 8, "play to go on");
        }

        Assert.Equal(s_team, starters.Order());
    }

    /// <summary>His figures, his highlight and his emoticons, whomever he plays.</summary>
    [Fact]
    public void WhatTheUserDoesWithAnyOfHisThreeIsHis()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_3ON3_TEAMCONTROL, 2, 300));
        Machine rival = arena.Join(2);
        _ = Begin(arena, out Machine user);
        foreach (uint player in s_team)
        {
            user.Do(player, Take);
            user.Do(static () =>
            {
                GameManager match = GameManager.Current;
                match.analyzer.GetCharacterResult(Character.user)!.score += 2;
                match.ui.commons.presentCondition!.ui!.UpdateCondition();
                ReplayManager.Instance!.AddHighlightMomentData(
                    ReplayManager.HighlightSectionType.Dunk, Character.user!.state, new BallState { charID = Character.userCharID }, 0);
                Scene.Find<UIChatListControl>()!.Object.GetAllInChildren<UIChatListEmoticon>(inactiveToo: true)
                    .Find(face => face.messageKey == "love")!.OnClick();
            });
            arena.Play(0.3);
            Assert.Equal(player, rival.Ask(static () => Character.GetAll().MinBy(each => Vector3.Distance(
                each.headBone.Position, Scene.Find<UICharacterEmoticon>()!.Transform.Position))!.charID));
            arena.Play(4);
        }

        Assert.Equal(("6", 3), user.Ask(static () =>
        {
            List<ReplayManager.HighlightMomentData> chosen = [];
            ReplayManager.Instance!.SelectHighlightMoments(chosen, Character.userCharID, 3, withTeamHighlight: false);
            return (GameManager.Current.ui.commons.presentCondition!.ui!.conditions[0].value.Text, chosen.Count);
        }));
    }

    /// <summary>Whatever the computer does with his two others. One of the users comes back whenever it plays for him.</summary>
    [Fact]
    public void WhoLeavesHisTeamAloneHasNotPlayed()
    {
        using Arena arena = new(Arena.RoomOf(GameMode.MULTI_3ON3_TEAMCONTROL, 2, 45));
        arena.Join(1);
        Machine present = arena.Join(2);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        List<long> returns = [];
        arena.Stepped = () =>
        {
            bool isAway = present.Ask(static () => Character.user is { isAI: true });
            if (isAway)
            {
                returns.Add(arena.Frame);
            }

            present.Do(isAway, static isAway => Here.SetKey(Key.D, isAway));
        };
        arena.PlayUntil(() => arena.Result is not null, 200, "the result");
        Assert.NotEmpty(returns);
        Assert.Equal([true, false], arena.Result!.Players.Where(player => player.Uid != 0).Select(player => player.Left));
    }

    /// <summary>
    /// Plays a match whose user is at one player after the other, each time with the ball elsewhere, a button held, and in the
    /// middle of a move that darkens the court. If he is restless, he also leaves each to the computer for a moment.
    /// </summary>
    private static void Play(Func<int, uint> choose, bool isRestless, Action<int, string[]> look)
    {
        using Arena arena = new(RoomOf((player, place) => player with { Character = s_marked[place] }));
        Machine[] all = Begin(arena, out Machine user);
        user.Do(choose(0), Take);
        for (int moment = 0; moment < Moments; moment++)
        {
            if (moment % 6 == 5)
            {
                ServedMatch.Host.state.attackRemainTime = 0.1f;
                arena.PlayUntil(() => arena.State == GameBehaviour.ID.AttackReady, 8, "the next attack");
                arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 8, "play to go on");
            }

            uint holder = ((uint[])[.. s_team, 2])[moment / 3 % 4];
            Key key = holder == 2 ? s_keys[(moment + (moment / 12)) % 3] : HeadlessMatch.Drive;
            Place(arena, all, holder);
            user.Do(key, static key => Here.SetKey(key, true));
            arena.Play(0.5);
            user.Do(choose(moment), Take);
            arena.Play(0.2);
            user.Do(key, static key => Here.SetKey(key, false));
            if (isRestless)
            {
                ServedMatch.Instance!.Seats[0].IdleSeconds = 100;
            }

            arena.Play(0.1);
            Assert.Equal(isRestless, user.Ask(static () => Character.user!.isAI));
            user.Do(static () => Here.SetKey(HeadlessMatch.Defend, true));
            arena.Play(0.1);
            user.Do(static () => Here.SetKey(HeadlessMatch.Defend, false));
            arena.Play(0.3);
            user.Do(choose(moment + 1), Take);
            Place(arena, all, holder);
            user.Do(choose(moment), Take);
            arena.Play(0.5);
            look(moment, user.Ask(Belongings.Read));
        }
    }

    private static RoomFile RoomOf(Func<RoomFile.Player, int, RoomFile.Player> equip)
    {
        RoomFile room = Arena.RoomOf(GameMode.MULTI_3ON3_TEAMCONTROL, 1, 300);
        foreach ((int place, uint player) in s_team.Index())
        {
            room.Players[(int)player - 1] = equip(room.Players[(int)player - 1], place);
        }

        return room;
    }

    /// <summary>Nobody moves but whom the user plays.</summary>
    private static Machine[] Begin(Arena arena, out Machine user)
    {
        user = arena.Join(1);
        arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
        Machine[] all = [arena.Server, user];
        arena.Stepped = () => Array.ForEach(all, each => each.Do(static () => Character.GetAll()
            .Where(static player => player.isAI || player != Character.user).ToList().ForEach(HeadlessMatch.StopBrain)));
        return all;
    }

    private static void Place(Arena arena, Machine[] all, uint holder)
    {
        ServedMatch.Host.state.attackRemainTime = 20;
        ServedMatch.Host.ResetBallPosition(Character.GetByID(holder)!.position);
        Ball.Current.SendOwnBallRequest(holder, GameTime.local, ID.Keep);
        arena.Play(0.3);
        Array.ForEach(all, each => each.Do(static () =>
        {
            foreach (Character player in Character.GetAll())
            {
                player.Reset(new Vector3((player.charID % 2 * 3) - 1.5f, 0, 4 + ((player.charID + 1) / 2 * 2)), 0);
                player.state.markTarget = 0;
                player.skill.vimor!.Maximize();
                player.skill.cooldownTime?.ActivateByServer(Drive, 5);
            }

            Character.user?.positioner.SetTarget();
        }));
        arena.Play(0.2);
    }

    private static void Take(uint player)
    {
        if (Character.user is { } left && left.charID != player)
        {
            left.model!.Get<AnimEventHandler>()!.OnCameraEventInternal("fadeIn");
            CharacterManager.Current.ChangeUserControlPlayerManual(player);
            HeadlessMatch.StopBrain(left);
        }
    }
}
