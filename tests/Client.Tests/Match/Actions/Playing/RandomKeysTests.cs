/*
 * Drives six players with seeded random sticks and buttons and gathers faults frame by frame:
 * logged errors, leaps of a player or the ball, a ball in the floor, actions that don't end, and
 * dribbling without the ball. In a frame the mashers press first, then 1/60 s is played, then they
 * are asked what is wrong. They share one Chance, so a change to the order or number of draws
 * gives a seed different play. Faults fail the test only at the end, where the first sixty are
 * shown.
 */
using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Six players who know every skill and press whatever they like: half an hour of it, in five matches.
/// </summary>
public sealed class RandomKeysTests
{
    private const float MatchSeconds = 360;
    /// <summary>
    /// Seconds in the same action; the stances below are exempt.
    /// </summary>
    private const float LongestAction = 5;
    private const float LongestWithoutBall = 0.5f;

    /// <summary>Metres in a frame.</summary>
    private const float LongestStep = 0.5f;
    /// <summary>
    /// At 60 frames a second this allows 45 m/s, against 30 for a player.
    /// </summary>
    private const float LongestBallStep = 0.75f;
    private const float LowestBall = BallMeasures.Radius - 0.02f;

    /// <summary>What lasts as long as a button is held, or as long as nothing happens.</summary>
    private static readonly ID[] s_stances =
    [
        ID.Keep, ID.CharacterMove, ID.Dribble, ID.Defstance, ID.AutoDefstance, ID.Boxout, ID.Postup, ID.OffenceScreen,
    ];

    [Theory]
    [InlineData(1, new[] { 2, 14, 5, 4, 8, 11 })]
    [InlineData(2, new[] { 12, 13, 18, 16, 17, 23 })]
    [InlineData(3, new[] { 21, 29, 25, 27, 30, 36 })]
    [InlineData(4, new[] { 28, 33, 37, 35, 34, 38 })]
    [InlineData(5, new[] { 54, 55, 2, 21, 14, 23 })]
    public void Nobody_hangs_jumps_or_dribbles_without_a_ball(ulong seed, int[] players)
    {
        using HeadlessMatch match = new(seed, QuickStart.GameMode._3v3, Prepare, players);
        match.SkipOpening();
        Chance chance = new(seed);
        List<Masher> mashers = Character.GetAll().ConvertAll(player => new Masher(player, chance));
        List<string> faults = [];
        void NoteError(LogLevel level, string text) => faults.AddRange(level >= LogLevel.Error ? [text] : []);
        // Log.Written is static, so the handler has to come off again after the loop. What was
        // logged during the opening isn't counted.
        Log.Written += NoteError;
        bool wasLive = false;
        for (int frame = 0; frame < 60 * MatchSeconds; frame++)
        {
            Vector3 ball = match.Ball.SeenPosition;
            mashers.ForEach(masher => masher.Press());
            match.Play(1 / 60.0);
            bool isLive = match.State is GameBehaviour.ID.Playing or GameBehaviour.ID.BallClear;
            faults.AddRange(mashers.Select(masher => masher.Fault(isLive && wasLive)).OfType<string>());
            // Both the frame before and this one must be live, or being put elsewhere at a restart
            // would count as a leap.
            if (isLive && wasLive
                && Vector3.Distance(ball, match.Ball.SeenPosition) is > LongestBallStep and float step)
            {
                faults.Add($"{GameTime.local:0.00}: the ball jumps {step:0.00} m, {match.Ball.state.charBehaviour}.");
            }

            if (isLive && wasLive && match.Ball.SeenPosition.Y is < LowestBall and float height)
            {
                faults.Add($"{GameTime.local:0.00}: the ball is in the floor, at {height:0.00} m, {match.Ball.state.charBehaviour}.");
            }

            wasLive = isLive;
        }

        Log.Written -= NoteError;
        Assert.True(faults.Count == 0, string.Join('\n', faults.Take(60)));
        // Guards against a run that finds no fault because little happened: the six must have
        // shown at least 45 different actions between them.
        Assert.InRange(mashers.SelectMany(masher => masher.Done).Distinct().Count(), 45, int.MaxValue);
    }

    internal static List<ZanraLobby2Game.SkillDetailInfo> AllOrdinarySkills() =>
    [
        .. SkillCommonTable.GetRowList()
            .Where(row => !VimorTable.GetRowList().Any(special => special.charBehavID == row.skill_id))
            .Select(row => new ZanraLobby2Game.SkillDetailInfo { id = (uint)row.skill_id, level = 5 }),
    ];

    private static void Prepare(ZanraLobby2Game lobby)
    {
        GameTime.matchDuration = MatchSeconds;
        foreach (ZanraLobby2Game.CharacterInfo player in lobby.characters)
        {
            player.skillinfos = AllOrdinarySkills();
        }
    }

    /// <summary>Plays one player, mostly toward the ball so that something comes of it, and watches him.</summary>
    private sealed class Masher
    {
        private readonly Character _player;
        private readonly Chance _chance;
        /// <summary>
        /// Until is 0 for a button that is up, otherwise the time at which it is let go.
        /// </summary>
        private readonly (Action<bool> Set, float Until)[] _buttons;
        private (ID Action, float Since) _doing;
        private float _withoutBall;
        private Vector3 _place;
        private float _overlap;

        public Masher(Character player, Chance chance)
        {
            (_player, _chance) = (player, chance);
            HeadlessMatch.StopBrain(player);
            ButtonFeed feed = new(player, player, static () => GameTime.local);
            // The order has to match isOffered in Press, which is read by the same index.
            _buttons = [(feed.Circle, 0), (feed.Cross, 0), (feed.Rectangle, 0), (feed.Triangle, 0), (feed.Vimor, 0)];
        }

        public HashSet<ID> Done { get; } = [];

        public void Press()
        {
            CharacterInput input = _player.input;
            if (input.moveEnable && _chance.NextUnit() < 0.05f)
            {
                input.move = _player.m_vInput = KeyMasher.ChooseWay(_player, _chance);
                _player.currentBehaviour?.OnMoveInputChanged(input.move);
            }

            bool[] isOffered =
                [input.circleEnable, input.crossEnable, input.rectangleEnable, input.triangleEnable, input.vimorEnable];
            for (int i = 0; i < _buttons.Length; i++)
            {
                bool isDown = _buttons[i].Until > 0;
                // A press needs an offered button and comes with a chance of 1.2 % a frame, about
                // once in 1.4 s; a release needs only the time. Pressed at 10.0 for 0.5 s, it goes
                // up in the first frame at or after 10.5, even if it is no longer offered.
                if (isDown ? GameTime.local >= _buttons[i].Until : isOffered[i] && _chance.NextUnit() < 0.012f)
                {
                    _buttons[i].Until = isDown ? 0 : GameTime.local + _chance.Range(0.03f, 0.7f);
                    _buttons[i].Set(!isDown);
                }
            }
        }

        /// <summary>What is wrong with him after this frame, if anything.</summary>
        public string? Fault(bool isLive)
        {
            ID action = _player.state.behaviour;
            (ID before, float step) = (_doing.Action, VectorEx.DistanceYZero(_place, _player.position));
            _place = _player.position;

            // Who has come to stand inside somebody is pushed out of him in one frame.
            step -= _overlap;
            // Stored for the next frame, whose step is shortened by it: who is 0.3 deep in
            // somebody now may move up to 0.8 then.
            _overlap = Character.GetAll().Where(other => other != _player).Max(other => Math.Max(
                0, CharacterPosition.COLLISION_RESOLVE_DISTANCE - VectorEx.DistanceYZero(_place, other.position)));
            // The clock runs on only while the same action lasts in live play; a stance restarts
            // it in this very frame and so can't hang.
            _doing = action == before && isLive && !s_stances.Contains(action) ? _doing : (action, GameTime.local);
            // The "or" belongs to the pattern, so both actions need live play and a missing ball
            // to count.
            bool lacksBall = isLive && action is ID.Keep or ID.Dribble && Ball.Current.owner != _player;
            _withoutBall = lacksBall ? _withoutBall + Time.Delta : 0;
            Done.Add(action);
            string? fault = isLive && step > LongestStep ? $"jumps {step:0.00} m after {before}"
                : GameTime.local - _doing.Since > LongestAction ? "hangs"
                : _withoutBall > LongestWithoutBall ? "has no ball"
                : null;
            // A reported fault restarts both clocks, so a lasting one is named again after its
            // limit and not in the frames between.
            if (fault is null)
            {
                return null;
            }

            (_doing.Since, _withoutBall) = (GameTime.local, 0);
            return $"{GameTime.local:0.00}: {_player.charID} {fault}, in {action} \"{_player.state.motionstate}\".";
        }
    }
}
