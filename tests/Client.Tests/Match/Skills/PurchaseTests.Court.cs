/*
 * Turns a skill, style or modifier into one figure, measured in a running match of two against
 * two. Begin must come first: it gives everybody the same skills and starts collecting the lines
 * of the statistics display in _readings. Some methods then put players in position and ask the
 * game's own calculation, while others play the move out and let Read find the chance in those
 * lines. Measurements leave players, ball and states changed; Show, MarkedBy and Jump call SetUp
 * to undo that, and the others start from the match as they find it.
 */
using System.Globalization;
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;
using Modifier = Zanra.MentorBehaviour.ID;
using Stack = Zanra.CharacterHelper.SynergyStack;

/// <content>Measuring on the court.</content>
public sealed partial class PurchaseTests
{
    /// <summary>From where and with which stick, in degrees off the way to the rim, the clips of a category are played.</summary>
    private static readonly Dictionary<string, (float Distance, float? Way)> s_places = new()
    {
        ["range_shoot"] = (5, null),
        ["far_jumpshot"] = (7.7f, null),
        ["near_shot"] = (2.5f, null),
        ["neardunk"] = (1.7f, 0),
        ["middunk"] = (3, 0),
        ["fardunk"] = (4.4f, 0),
        ["layupshotsmall"] = (3, 60),
        ["layupshot_near"] = (1.7f, 60),
        ["drivein"] = (6, 90),
    };

    private static T Get<T>(Character player)
        where T : CharacterBehaviour
        => player.skill.GetZanraBehaviour<T>()!;

    private static float Speed(Character player, ID action)
    {
        // The state is set directly, without a transition, because the speed is worked out from
        // the current behaviour. It stays set afterwards.
        player.state.behaviour = action;
        return player.stat.GetMovementSpeed();
    }

    private static float Breadth(Character player, ID action)
    {
        // The stick is pushed sideways before the move starts, and the radius is read while the
        // move is on.
        player.input.move = Vector3.UnitX;
        player.skill.ProcessZanraTransition(action, true);
        return player.radius;
    }

    private static float Stretch(Character player, ID action)
        => player.GetZanraBehaviour(action)!.GetRootAnimScale().OrZero().X;

    private static float LengthOfDash(Character player)
    {
        // Whether anyone is shooting does not matter here; the call is made for the stretch it
        // hands out.
        Get<DefenseDash>(player).IsAnyoneShooting(out _, out Vec3 stretch);
        return stretch.OrZero().X;
    }

    private static (float Seconds, float Worth) NicePass(Character passer)
    {
        Get<Pass>(passer).SendNicePass(out _, out float worth, out float seconds);
        return (seconds, worth);
    }

    /// <summary>A strength that grows with what goes wrong has seen enough of it.</summary>
    private static Character Remembering(Character player, Stack stack)
    {
        // A player without such a dictionary is returned unchanged, so he can be measured in the
        // same way for comparison.
        player.helper.synergyStackDic?[stack] = 3;
        return player;
    }

    private static float GaugeFrom(Character player, Action deed)
    {
        // Starting from zero makes the gauge afterwards equal to what the deed earned.
        player.skill.vimor!.SetGauge(0, false);
        deed();
        return player.skill.vimor.gauge;
    }

    private static float ArrivesAfterShortOnes(Pass pass)
    {
        for (int i = 0; i < 3; i++)
        {
            // Three passes of 3 metres go ahead, each followed by the step that lowers the stack.
            // The answer is 1 if 12 metres then no longer count as a long pass, else 0.
            pass.isLongDistance(3);
            pass.ReduceLongPassSynergyStack();
        }

        return pass.isLongDistance(12) ? 0 : 1;
    }

    private static bool StaysOnHisFeet(Character player)
    {
        // Puts him back on his feet first, since Count asks many times in a row and an earlier
        // fall would be taken for a new one.
        player.state.behaviour = ID.CharacterMove;
        Get<AnkleBreaker>(player).StartBreakingAnkle(Vector3.Zero, AnkleBreaker.Type.AnkleBreak, false);
        return player.state.behaviour != ID.AnkleBreaker;
    }

    /// <summary>Begins a match in which everybody has learned the same.</summary>
    private void Begin(IEnumerable<int> skills, IEnumerable<int>? styles = null, int player = 21)
    {
        _match = new HeadlessMatch(
            mode: QuickStart.GameMode._2v2,
            lobby: lobby => lobby.characters.ForEach(each =>
            {
                each.skillinfos =
                    [.. skills.Select(static id => new ZanraLobby2Game.SkillDetailInfo { id = (uint)id, level = 1 })];
                each.vimorStyles = [.. (styles ?? []).Select(static id => (uint)id)];
            }),
            players: [player, 14, 4, 35, 42, 58]);
        _match.SkipOpening();
        // Added after the opening, so lines from before play are not collected. Read depends on
        // this handler.
        new SceneObject("Readings").Add<UIStatisticInfo>().Added += _readings.Add;
    }

    /// <summary>Presses the button where a category of clips is played, and answers which style is seen and its figure.</summary>
    private (int Style, float Figure) Show(ID action, string category)
    {
        SetUp();
        // This dunk is not played: its style is drawn from the inventory for the category and
        // copied into the user's state, on which the chance may depend, before the inventory is
        // reset.
        if (action == ID.TabDunk)
        {
            AnimationInventory looks = Get<TabDunk>(User).animationInventory;
            looks.SetCategory(category);
            User.state.vimorStyle = looks.vimorStyle;
            looks.Reset();
            return ((int)User.state.vimorStyle, Get<TabDunk>(User).GetShootPercent());
        }

        (float distance, float? way) = s_places[category];
        // For "layupshotsmall" the user stands 3 metres before the rim with the stick at 60
        // degrees. A category without an angle leaves the stick alone.
        _match.Place(User, 0.1f, Basket.Rim.Z - distance);
        _match.GiveBall(User);
        _match.Tilt(way is { } yaw ? VectorEx.FromYaw(yaw) : Vector3.Zero);
        _match.Play(0.05);
        // Stays -1 if the action is never seen, and the figure is then 0 without waiting for a
        // roll.
        int style = -1;
        // Listening begins before the button is pressed, as the style comes with the state change
        // that starts the move.
        User.stateChangedDelegate += Note;
        _match.Hold(action == ID.Drivein ? HeadlessMatch.Drive : HeadlessMatch.Shoot, 0.3);
        _match.Tilt(Vector3.Zero);
        User.stateChangedDelegate -= Note;
        // A drive is no shot and has no roll to read, so its figure is taken from the row of the
        // style's effect, or is 0 where there is none.
        return (style, style < 0 ? 0 : action != ID.Drivein ? ReadRoll(action)
            : User.skill.vimorStyleEffect!.GetElement((uint)style)?.additiveEffectRow?.e_value_1 ?? 0);

        // States of other behaviours keep the style found so far, so what follows the move does
        // not wipe it out.
        void Note(CharacterState state) => style = state.behaviour == action ? (int)state.vimorStyle : style;
    }

    /// <summary>Everybody is out of the way, and the user has the ball in front of the rim.</summary>
    private void SetUp()
    {
        // The same seed each time makes two measurements differ by what the players have and not
        // by luck.
        _match.Engine.PlayChance.Seed(1);
        _match.Host.ResetBallPosition(new Vector3(0, 0.2f, 1));
        GameState state = _match.Host.state;
        (state.behaviour, state.attackTeam) = (GameBehaviour.ID.Playing, User.team);
        // Both clocks are wound up again, so that a long row of measurements does not run into the
        // end of an attack or of the match.
        state.matchRemainTime = state.attackRemainTime = 20;
        _match.Host.ball.state.goalIn = false;
        _match.Host.ChangeGameState();
        _match.Play(0.05);
        _match.Manager.analyzer.isfirstDunk = false;
        int corner = 0;
        foreach (Character player in Character.GetAll())
        {
            CharacterStatistic stat = player.stat;
            foreach (ResultCounter streak in (ResultCounter[])
                [
                    stat.dunkFailedCounter, stat.layupFailedCounter, stat.nomark2pointShotFailedCounter,
                    stat.nomark3pointShotFailedCounter, stat.threepointShotSuccessCounter,
                ])
            {
                // Runs of hits and misses sway later shots, so those of earlier measurements must
                // go.
                streak.Reset(force: true);
            }

            player.shotDie = null;
            CooldownTime cooldowns = player.skill.cooldownTime!;
            // The keys are copied to a list because removing entries while walking the dictionary
            // itself would upset the loop.
            cooldowns.cooldownTimeDictionary.Keys.ToList().ForEach(cooldowns.RemoveSchedule);
            player.skill.ProcessZanraTransition(ID.CharacterMove, true);
            if (player != User)
            {
                // Mates go to one sideline and rivals to the other, at z 1, 2 and 3, far from the
                // user at z 10.
                _match.Bench(player, player.team == User.team ? -6.5f : 6.5f, 1 + corner++);
            }
        }

        _match.Place(User, 0, 10);
        _match.GiveBall(User);
        _match.Play(0.05);
        // Comes last, so that a line caused by the setting up is not taken for the result.
        _readings.Clear();
    }

    /// <summary>What a marker with a passive skill leaves of a shot. A better one takes the place of what he has.</summary>
    private float MarkedBy(int passive)
    {
        SetUp();
        Rival.stat.statuesEffect.ResetPassiveSkill([(uint)passive]);
        return Marked(User, Rival);
    }

    /// <summary>How often something happens with a team-mate so many metres away.</summary>
    private float Count(float distance, Func<Character, bool> happens)
    {
        // The mate stands on the side away from the rim. The result is the number of hits among
        // all tries, not a share: a chance of 0.1 gives about 150 of 1500.
        _match.Place(_match.Mate, User.position.X, User.position.Z - distance);
        return Enumerable.Range(0, Tries).Count(_ => happens(_match.Mate));
    }

    private float Open(Character shooter, ID shot, float distance)
    {
        _match.Place(shooter, 0, Basket.Rim.Z - distance);
        // An average, because a modifier that works by chance shows in some of the answers and not
        // in others.
        return Enumerable.Range(0, Tries).Average(_ => shooter.stat.GetShootPercent(shot, 0, 0));
    }

    private float Marked(Character shooter, Character marker)
    {
        // The marker stands 0.8 metres before the shooter on the rim's side. The penalties are
        // applied to a chance of 1, so the result is the part that is left.
        _match.Place(marker, shooter.position.X, shooter.position.Z + 0.8f);
        return shooter.stat.ApplyShootPenalties(1, ID.Shoot, shooter.position, false, true);
    }

    /// <summary>To how many team-mates, one behind the other, a long pass can go.</summary>
    private float ReachOf(BaseballPass pass)
    {
        pass.receiver = _match.Mate;
        // Tries 0 to 19.9 metres in steps of 0.1 and counts the places in range, so 10 more mean
        // one metre more.
        return Enumerable.Range(0, 200).Count(decimetres =>
        {
            _match.Place(_match.Mate, User.position.X, User.position.Z - (decimetres * 0.1f));
            return pass.IsRangeAvailable();
        });
    }

    /// <summary>The chance that a shot is really rolled with.</summary>
    private float Roll(Character shooter, ID shot)
    {
        _match.Place(shooter, 0, Basket.Rim.Z - 2);
        CharacterBehaviour action = shooter.GetZanraBehaviour(shot)!;
        shooter.input.move = Vector3.UnitZ;
        // A catch in the air needs a ball in flight to start by itself, so it is resolved from a
        // ready-made state with its first clip. Other shots start by a plain transition.
        if (action is AirCatch)
        {
            string clip = action.clips.Items[0].Name;
            action.Resolve(new() { behaviour = shot, motionstate = clip, position = shooter.position, success = true });
        }
        else
        {
            shooter.skill.ProcessZanraTransition(shot, true);
        }

        return ReadRoll(shot);
    }

    /// <summary>What the user's shot is rolled with. Some roll once before, to choose how they look.</summary>
    private float ReadRoll(ID shot)
    {
        string key = $"{User.nickName} {shot}: ";
        _match.PlayUntil(() => Read(key) is not null, 2, key);
        // Goes on for up to a second while the ball is still in hand, because a second roll may
        // follow the first. Read takes the latest line, so the one that counts wins.
        for (int frames = 60; frames > 0 && _match.Ball.state.behaviour == BallBehaviour.ID.OWNED; frames--)
        {
            _match.Play(1 / 60.0);
        }

        return Read(key)!.Value;
    }

    /// <summary>The chance to fall at an expert's stance, as a match server rolls it.</summary>
    private float FallsAtStance(Character driver)
    {
        Rival.state.behaviour = ID.Defstance;
        bool isSettled = false;
        Vector3 way = Vector3.UnitZ;
        // The collision is reported by hand, and the chance is taken from the line it writes; what
        // comes back in the two ref arguments is not used.
        driver.positioner.OnDriveInCollision(Rival, ref isSettled, ref way);
        return Read("[DriveInCollision] falldown : ")!.Value;
    }

    /// <summary>
    /// Takes the newest line that begins with the key and parses what stands between the key and
    /// the next space. The answer is null when there is no such line, which ReadRoll uses to go on
    /// waiting.
    /// </summary>
    private float? Read(string key)
        => _readings.FindLast(reading => reading.StartsWith(key, StringComparison.Ordinal)) is { } found
            ? float.Parse(found[key.Length..].Split(' ')[0], CultureInfo.InvariantCulture)
            : null;

    private void Concede()
    {
        _match.GiveBall(Rival);
        _match.Throw(Rival, goalIn: true);
        Scene.Find<GoalIn>()!.RecoverVimorByScore(0);
    }

    private float Stolen(float aside = 0.2f)
    {
        // The mate stands 5 metres away, so the rival is halfway along the pass and a little
        // beside it. A larger aside tests how far he can reach.
        _match.Place(Rival, User.position.X + aside, User.position.Z - 2.5f);
        return Count(5, mate => Get<Pass>(User).CheckInterCept(mate, out _));
    }

    private float StealPercent<T>(Character thief, Steal.Mode mode)
        where T : Steal
    {
        _match.Place(thief, User.position.X, User.position.Z + 1);
        // The mode is set before the chance is asked for, since the same class covers several
        // kinds of steal.
        Get<T>(thief).mode = mode;
        return Get<T>(thief).GetStealPercent();
    }

    private float KeptSteals(Character thief)
    {
        // Called for what it leaves behind, the thief's place and mode; its figure is not needed.
        StealPercent<Steal>(thief, Steal.Mode.Steal);
        Steal steal = Get<Steal>(thief);
        // The steal must succeed first, and only then does the mode tell whether the thief also
        // kept the ball.
        return Count(5, _ => steal.DetermineModeAndSuccess(Steal.Mode.Steal) && steal.mode == Steal.Mode.StealAndCatch);
    }

    private float SecondsOfSteal(Character thief)
    {
        _match.Place(thief, User.position.X, User.position.Z + 1);
        thief.skill.ProcessZanraTransition(ID.Steal, true);
        float start = GameTime.local;
        // Ends after 2 seconds at the latest, so a steal that never finishes gives about 2 and
        // does not hang the test.
        _match.PlayUntil(() => thief.state.behaviour != ID.Steal, 2);
        return GameTime.local - start;
    }

    private float Blocked(ID shot)
    {
        User.state.behaviour = shot;
        ShotBlock block = Get<ShotBlock>(Rival);
        block.EarnsGauge();
        return block.GetPercent(ShotBlock.Mode.Middle, 0, 0, 0, 0);
    }

    private (float Reach, float Seconds) BlockWindow(Character blocker)
    {
        User.skill.ProcessZanraTransition(ID.Shoot, true);
        // The shot needs to be under way before there is a window to find; without one, reading
        // the value throws.
        _match.Play(0.2);
        (_, float reach, float opens, float closes) = Get<ShotBlock>(blocker).FindWindow()!.Value;
        return (reach, closes - opens);
    }

    /// <summary>How often something comes of a jump so many seconds before the ball leaves the user's hands.</summary>
    private float Jump(Character blocker, Modifier chance, ID shot, float early, Func<ShotBlock, bool> happens)
    {
        // Who has any chance of it has it for sure, so that a few jumps show it.
        blocker.helper.potential?.GetMentorBehaviourList(chance)?.ForEach(static modifier => modifier.SetValue(1));
        // So large a value settles the block itself: it succeeds against a shot and fails against
        // a dunk. What varies is then what comes of the jump.
        float luck = shot == ID.Dunk ? -5 : 5;
        blocker.helper.CreateRune((int)Modifier.AllShotBlockAbs, luck, 0, 0);
        int count = 0;
        for (ulong i = 0; i < 4; i++)
        {
            SetUp();
            // Must follow SetUp, which sets the seed to 1 and would make all four jumps alike.
            _match.Engine.PlayChance.Seed(i);
            _match.Place(User, 0, Basket.Rim.Z - 3);
            // Against a dunk the blocker waits almost under the rim, against a shot 1.1 metres
            // before the shooter, who stands at 3 metres.
            blocker.Reset(new Vector3(0.2f, 0, Basket.Rim.Z - (shot == ID.Dunk ? 0.1f : 1.9f)), 180);
            _match.Tilt(shot == ID.Dunk ? Vector3.UnitZ : Vector3.Zero);
            _match.Play(0.1);
            User.skill.ProcessZanraTransition(shot, true);
            _match.Tilt(Vector3.Zero);
            // Read after the shot has started, because the moment of release belongs to the clip
            // now playing.
            float release = User.CurAnimEvent(CharAnimEvents.ballOut)!.time;
            // With a release at 0.6 and early at 0.35 the jump comes after 0.25 seconds. The lower
            // limit keeps it after the start of the shot when the release is sooner than that.
            _match.Play(MathF.Max(0.05f, release - early));
            blocker.skill.ProcessZanraTransition(ID.ShotBlock, true);
            // Asked at once and then after each of up to 60 frames, since some results last just a
            // moment. Each jump counts once, so the total lies between 0 and 4.
            bool isMet = happens(Get<ShotBlock>(blocker));
            for (int frames = 60; frames > 0 && !isMet; frames--)
            {
                _match.Play(1 / 60.0);
                isMet = happens(Get<ShotBlock>(blocker));
            }

            count += isMet ? 1 : 0;
        }

        // The opposite amount cancels the one given above, so the blocker's later measurements are
        // not swayed.
        blocker.helper.CreateRune((int)Modifier.AllShotBlockAbs, -luck, 0, 0);
        return count;
    }
}
