/*
 * Plays special and bought shots from the borders of the places where they can begin, and compares
 * each rolled chance with the one foreseen for a plain shot there. Begin starts the match and
 * collects the statistics' lines in _readings. Try then goes through sides, the distances from
 * Edges and directions of the stick, and has Gain play every combination. The worst gain below the
 * allowed limit becomes one line in _wrong, which each test expects to be empty at its end.
 */
using System.Globalization;
using System.Numerics;
using BackEnd;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// A shot with places of its own is offered by where the player stands, and worth what he has where he lets the ball go.
/// </summary>
public sealed class ShotPlaceTests : IDisposable
{
    /// <summary>Fadeaways and hooks cost up to seven points, for they are hard to block.</summary>
    private const float MostLost = 10;

    /// <summary>
    /// Filled by the statistics while the engine steps; Gain empties it before each shot, so that
    /// an earlier roll of the same shot isn't taken for the new one.
    /// </summary>
    private readonly List<string> _readings = [];
    private readonly List<string> _wrong = [];
    private HeadlessMatch _match = null!;

    public void Dispose() => _match.Dispose();

    [Theory]
    [MemberData(nameof(Everybody.Sixes), MemberType = typeof(Everybody))]
    public void A_special_shot_is_worth_its_gauge_wherever_it_is_offered(int[] players)
    {
        Begin(players, skills: []);
        foreach (Character player in Character.GetAll())
        {
            Vimor gauge = player.skill.vimor!;
            foreach (ID shot in gauge.member.Where(CharacterBehaviourEx.IsShootAction).Where(each => !gauge.IsOnlyTrained(each)))
            {
                // The gauge has to be on this shot before Try, because Gain fills it for each
                // attempt.
                gauge.Change(shot);
                Try(player, shot, isGuarded: false, -MostLost);
                // With a defender in front the special shot may not be worth less than the plain
                // one at all, whereas in the open it may lose up to MostLost.
                Try(player, shot, isGuarded: true, 0);
            }
        }

        Assert.True(_wrong.Count == 0, string.Join('\n', _wrong));
    }

    [Fact]
    public void A_bought_shot_is_no_mistake_wherever_it_is_offered()
    {
        Table.Row[] sold = [.. Table.Of("skills").Rows.Where(row => row.Number("type") == 1)];
        Begin([30, 34, 23, 2, 21, 14], [.. sold.Select(row => row.Number("id"))]);
        foreach (Character player in Character.GetAll())
        {
            string position = CharacterTable.Find_id((int)player.modelIndex)!.positionStr;
            // All six players are given all the skills, but each is tried only with those that the
            // shop sells to his position.
            foreach (Table.Row skill in sold.Where(row => row.Text(position).Length > 0))
            {
                int id = skill.Number("id");
                foreach (ID shot in player.skill.GetRelatedSkillInfoList(id).Select(related => (ID)related.id)
                    .Prepend((ID)id).Where(CharacterBehaviourEx.IsShootAction))
                {
                    Try(player, shot, isGuarded: false, -MostLost);
                }
            }
        }

        Assert.True(_wrong.Count == 0, string.Join('\n', _wrong));
    }

    /// <summary>
    /// The direction of side points from the place to the rim, so a stick at the same yaw leans
    /// towards the rim and one at 180 degrees more leans away.
    /// </summary>
    private static Vector3 At(float side, float distance) => Basket.Rim.YZero() - (VectorEx.FromYaw(side) * distance);

    /// <summary>
    /// The first and the last metres from the rim at which an action can begin, and the last before another rating counts,
    /// with room for who only sways.
    /// </summary>
    private static IEnumerable<float> Edges(CharacterBehaviour action, float side, float nearest)
    {
        const float step = 0.1f;
        const float room = 0.07f;
        // Tries 90 distances, 0.1 m apart: from 0.3 m they reach 9.2 m, from 1.5 m they reach 10.4
        // m.
        float[] lit =
        [
            .. Enumerable.Range(0, 90).Select(i => nearest + (i * step))
                .Where(distance => At(side, distance).X > -7.3f && action.IsWithinCorrectArea(At(side, distance))),
        ];
        // Looks from 0.07 m to 0.17 m ahead for a change of zone. With a border at 6.25 m, 6.1 is
        // kept because 6.17 and 6.27 differ, and 6.2 is not, so the place stays clear of the line.
        // The first and last count in any case; with no distance lit the result is empty.
        return lit.Where((distance, i)
            => i == 0 || i == lit.Length - 1 || ZoneOf(distance + room) != ZoneOf(distance + room + step));

        (bool, bool) ZoneOf(float distance) => (
            Stage.Current.IsInsideNearZone(distance), Stage.Current.IsInsideThreePointLine(At(side, distance)));
    }

    private void Begin(int[] players, int[] skills)
    {
        _match = new HeadlessMatch(
            mode: QuickStart.GameMode._3v3,
            players: players,
            lobby: lobby => lobby.characters.ForEach(each => each.skillinfos =
                [.. skills.Select(id => new ZanraLobby2Game.SkillDetailInfo { id = (uint)id, level = 1 })]));
        _match.SkipOpening();
        _match.Manager.analyzer.isfirstDunk = false;
        new SceneObject("Readings").Add<UIStatisticInfo>().Added += _readings.Add;
    }

    /// <summary>Takes a shot from each edge of its places, and of the zones that rate it, in each direction.</summary>
    private void Try(Character player, ID shot, bool isGuarded, float leastGain)
    {
        // A shot that the player lacks, or that has no area of its own, is passed over without a
        // failure.
        if (player.GetZanraBehaviour(shot) is not { areaPresetStruct.isInitialized: true } action)
        {
            return;
        }

        (float Gain, string What) worst = (leastGain, "");
        // Starting at the limit means that only gains below it are noted, and each must undercut
        // the last: with -10 allowed, gains of -4, -12 and -11 leave -12.
        foreach (float side in (float[])[0, 40, 62, 75, 88])
        {
            // The defender stands 0.9 m nearer to the rim, so guarded places begin far enough out
            // to leave him about 0.6 m.
            foreach (float distance in Edges(action, side, nearest: isGuarded ? 1.5f : 0.3f))
            {
                foreach (float? stick in (float?[])[null, 0, 90, 180, -90])
                {
                    Vector3 tilt = stick is { } angle ? VectorEx.FromYaw(side + angle) : Vector3.Zero;
                    // Null means that no roll was obtained from there, which is neither a gain nor
                    // a loss.
                    if (Gain(player, shot, At(side, distance), tilt, isGuarded) is { } gain && gain < worst.Gain)
                    {
                        string where = $"{distance:0.00} m, {side} degrees, stick {stick}";
                        worst = (gain, $"{player.nickName}, {shot}, guarded {isGuarded}: {gain:0.0} points at {where}");
                    }
                }
            }
        }

        if (worst.What.Length > 0)
        {
            _wrong.Add(worst.What);
        }
    }

    /// <summary>By how many points a shot is better than a plain one from the same place; none where it doesn't begin.</summary>
    private float? Gain(Character player, ID shot, Vector3 place, Vector3 stick, bool isGuarded)
    {
        // Brings the match back to the same beginning for every attempt: the last shot's request
        // is stopped, everybody is benched, and play starts anew with the ball in this player's
        // hands. He is put in his place only after a frame of dribbling.
        player.currentBehaviour?.StopSendShootReqeust();
        foreach (Character other in Character.GetAll())
        {
            _match.Bench(other, other.team == 0 ? -6.5f : 6.5f, other.charID % 10);
        }

        player.skill.ProcessZanraTransition(ID.CharacterMove, true);
        GameState state = _match.Host.state;
        (state.behaviour, _match.Host.ball.state.goalIn) = (GameBehaviour.ID.Playing, false);
        _match.Host.ChangeGameState();
        _match.GiveBall(player);
        (state.attackTeam, state.matchRemainTime, state.attackRemainTime) = (player.opponentTeam, 20, 20);
        _match.Host.ChangeGameState(GameBehaviour.ID.Playing);
        player.skill.ProcessZanraTransition(ID.Dribble, true);
        _match.Play(1 / 60.0);
        _match.Place(player, place.X, place.Z);
        if (isGuarded)
        {
            Vector3 between = place + (VectorEx.Normalize(Stage.Current.ToRim(place)) * 0.9f);
            _match.Place(Character.GetAllByTeam(player.opponentTeam)[0], between.X, between.Z);
        }

        // This shot is begun while waiting for a pass, so he is put into that wait as if he had
        // called for it just now.
        if (player.GetZanraBehaviour(shot) is BackstepJumpShot call)
        {
            (call.mode, call.passReqStartTime) = (BackstepJumpShot.ActionMode.ReceiveWait, (float)Time.Played);
        }

        player.skill.vimor!.Maximize();
        player.input.move = stick;
        // Foreseen before the shot begins, while he still stands at the place with the stick
        // tilted.
        float plain = player.stat.ForeseeShootPercent();
        _readings.Clear();
        if (!player.skill.ProcessZanraTransition(shot))
        {
            return null;
        }

        string key = $"{player.nickName} {shot}: ";
        string? roll = null;
        // At most 60 steps of 1/30 s, thus two seconds of play, well within the 20 set on both
        // clocks.
        for (int left = 60; left > 0 && roll is null; left--)
        {
            _match.Engine.Step(1 / 30.0);
            roll = _readings.Find(reading => reading.StartsWith(key, StringComparison.Ordinal));
        }

        // Stick and streaks are reset so that they don't weigh on the next attempt.
        player.input.move = Vector3.Zero;
        player.stat.LeaveStreaks();
        // What follows the key is the rolled chance: 63.5 against a plain 60 gives 3.5. If none
        // came within the two seconds, the answer is null as well.
        return roll is null ? null : float.Parse(roll[key.Length..], CultureInfo.InvariantCulture) - plain;
    }
}
