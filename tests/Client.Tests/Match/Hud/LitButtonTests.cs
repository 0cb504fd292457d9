using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// Whole matches in which the user presses what is lit, alone and on a match server: a button that says something does
/// something.
/// </summary>
public sealed class LitButtonTests
{
    private const float MatchSeconds = 120;

    /// <summary>So many presses of a hundred may be in vain, as when the moment passes before the finger is down.</summary>
    private const int Bound = 10;

    /// <summary>A button that was pressed less often says nothing.</summary>
    private const int Enough = 30;

    [Fact]
    public void Alone()
    {
        List<string> presses = [];
        foreach ((QuickStart.GameMode mode, int[] players) in ((QuickStart.GameMode, int[])[])
            [
                (QuickStart.GameMode._1v1, HeadlessMatch.Players),
                (QuickStart.GameMode._2v2, [54, 55, 18, 5, 12, 34]),
                (QuickStart.GameMode._3v3, [38, 8, 11, 34, 18, 5]),
            ])
        {
            foreach (bool knowsAll in (bool[])[false, true])
            {
                using HeadlessMatch match = new(mode: mode, players: players, lobby: _ =>
                {
                    GameTime.matchDuration = MatchSeconds;
                    if (knowsAll)
                    {
                        KeyMasher.TeachAll();
                    }
                });
                match.SkipOpening();
                LitPresser user = new();
                for (int frame = 0; frame < 60 * 2 * MatchSeconds && match.State != GameBehaviour.ID.MatchResult; frame++)
                {
                    user.Play();
                    match.Play(1 / 60.0);
                }

                presses.AddRange(user.Presses);
                Assert.Empty(user.Blinks);
            }
        }

        AssertAlive(presses);
    }

    [Fact]
    public void Served()
    {
        List<string> presses = [];
        foreach (GameMode mode in (GameMode[])[GameMode.MULTI_1ON1, GameMode.MULTI_3ON3_TEAMCONTROL])
        {
            using Arena arena = new(Arena.RoomOf(mode, 2, MatchSeconds), 50);
            Machine[] clients = [arena.Join(1), arena.Join(2)];
            arena.PlayUntil(() => arena.State == GameBehaviour.ID.Playing, 20, "the jump ball");
            Array.ForEach(clients, static client => client.Do(LitPresser.Begin));
            arena.Stepped += () => Array.ForEach(clients, static client => client.Do(LitPresser.PlayHere));
            arena.Play(2 * MatchSeconds);
            presses.AddRange(clients.SelectMany(static client => client.Ask(LitPresser.PressesHere)));
        }

        AssertAlive(presses);
    }

    private static void AssertAlive(List<string> presses)
    {
        string[] dead =
        [
            .. presses.GroupBy(press => press.TrimStart('-'))
                .Select(same => (What: same.Key, Count: same.Count(), Vain: same.Count(press => press[0] == '-')))
                .Where(each => each.Count >= Enough && each.Vain * 100 > each.Count * Bound)
                .Select(each => $"{each.What}: {each.Vain} of {each.Count}"),
        ];
        Assert.InRange(presses.Count, 100, int.MaxValue);
        Assert.True(dead.Length == 0, string.Join('\n', dead));
    }
}

/// <summary>A user with keys and stick who presses what he reads, one button at a time, and sees what comes of it.</summary>
internal sealed class LitPresser
{
    private const float Reaction = 0.12f;
    private const float Patience = 0.5f;
    private const float Blink = 0.08f;

    private static readonly Key[] s_keys =
        [HeadlessMatch.Shoot, HeadlessMatch.Pass, HeadlessMatch.Drive, HeadlessMatch.Defend];

    /// <summary>
    /// These may begin nothing: signs on the floor say where one can screen or lob, nobody is told before whether a shot will
    /// come off the rim, and who has called is silent for a while.
    /// </summary>
    private static readonly string[] s_excused = ["", "SCREEN", "LOB", "REBOUND", "CALL"];

    /// <summary>Where a player stands or runs and awaits his user's next word.</summary>
    private static readonly ID[] s_free =
    [
        ID.CharacterMove, ID.Keep, ID.Dribble, ID.Defstance, ID.AutoDefstance, ID.Boxout, ID.Postup, ID.Stuck,
        ID.StuckDefence,
    ];

    private static LitPresser? s_here;

    private readonly Chance _chance = new(7);
    private readonly HashSet<Character> _watched = [];
    private readonly (string Text, float Since)[] _captions = [.. Enumerable.Repeat(("", -Reaction), 4)];
    private Character? _user;
    private string _press = "";
    private int _key;
    private float _pressTime;
    private float _upTime;
    private float _lastChance;
    private float _nextPress;
    private float _nextTurn;
    private float _guardUntil;
    private bool _hasBegun;
    private bool _isLate;

    /// <summary>Each button that was pressed, as it was lit, with the action that it was pressed in; "-" before those in vain.</summary>
    public List<string> Presses { get; } = [];

    /// <summary>What a button has said, or not, for so short a time that it only flickered.</summary>
    public List<string> Blinks { get; } = [];

    private static float Now => (float)Time.Played;

    private static InputState Keys => Sideline.Engine.Current.Input;

    public static void Begin() => s_here = new LitPresser();

    public static void PlayHere() => s_here!.Play();

    public static string[] PressesHere() => [.. s_here!.Presses];

    /// <summary>One frame.</summary>
    public void Play()
    {
        if (Character.user is not { } user || Camera.Main is null || Ball.Instance is null)
        {
            return;
        }

        Read(user);
        if (_press != "")
        {
            Await(user);
            return;
        }

        Steer(user);
        HoldGuard();
        if (GameManager.Current.state.behaviour != GameBehaviour.ID.Playing || Now < _nextPress
            || !(s_free.Contains(user.state.behaviour) || IsAboutToStand(user)))
        {
            return;
        }

        int key = _chance.Range(0, s_keys.Length);
        bool isRead = !s_excused.Contains(_captions[key].Text) && Now - _captions[key].Since >= Reaction;
        if (isRead && !Keys.IsDown(s_keys[key]))
        {
            (_press, _key, _user) = ($"{_captions[key].Text} in {user.state.behaviour}", key, user);
            (_hasBegun, _isLate) = (false, false);
            (_pressTime, _lastChance) = (Now, Now + Patience);
            _upTime = Now + (_chance.NextUnit() < 0.35f ? 0.1f : 0.45f);
            Keys.Press(s_keys[key]);
        }
    }

    private void Read(Character user)
    {
        if (_watched.Add(user))
        {
            user.skill.processBehaviourDelegate += id => _hasBegun |= id is not (ID.CharacterMove or ID.Keep or ID.Dribble);
        }

        UIControlButton?[] buttons =
            [UIControlButton.circleButton, UIControlButton.crossButton, UIControlButton.rectangleButton, UIControlButton.triangleButton];
        for (int i = 0; i < buttons.Length; i++)
        {
            string text = buttons[i] is { IsOff: false } lit ? lit.buttonText!.Text : "";
            if (text != _captions[i].Text)
            {
                if (Now - _captions[i].Since < Blink)
                {
                    Blinks.Add($"\"{_captions[i].Text}\" before \"{text}\" in {user.state.behaviour}");
                }

                _captions[i] = (text, Now);
                _isLate |= i == _key && Now - _pressTime < Reaction;
            }
        }
    }

    /// <summary>He has the ball and can't do anything yet, but a button that he holds counts as soon as he can.</summary>
    private static bool IsAboutToStand(Character user)
        => Ball.Current.IsOwner(user.charID)
            && (user.state.behaviour is ID.Receive or ID.Pickup or ID.Rebound or ID.Drivein || user.Known.IsFaking);

    private void Await(Character user)
    {
        if (IsAboutToStand(user))
        {
            (_upTime, _lastChance) = (Now + 0.3f, Now + Patience);
        }

        if (Now >= _upTime)
        {
            Keys.Release(s_keys[_key]);
        }

        if (Now >= _lastChance)
        {
            Keys.Release(s_keys[_key]);
            if (_hasBegun || user != _user)
            {
                Presses.Add(_press);
            }
            else if (!_isLate)
            {
                Presses.Add($"-{_press}");
            }

            (_press, _nextPress) = ("", Now + _chance.Range(0, 0.5f));
        }
    }

    private void HoldGuard()
    {
        if (Keys.IsDown(HeadlessMatch.Defend))
        {
            if (Now >= _guardUntil)
            {
                Keys.Release(HeadlessMatch.Defend);
            }
        }
        else if (_chance.NextUnit() < 0.004f)
        {
            _guardUntil = Now + _chance.Range(1f, 4f);
            Keys.Press(HeadlessMatch.Defend);
        }
    }

    private void Steer(Character user)
    {
        if (Now < _nextTurn)
        {
            return;
        }

        _nextTurn = Now + _chance.Range(0.5f, 1.9f);
        _nextPress = MathF.Max(_nextPress, Now + 0.2f);
        Vector3 way = KeyMasher.ChooseWay(user, _chance);
        Transform camera = Camera.Main!.Transform;
        Keys.Tilt(PadAxis.LeftX, Vector3.Dot(way, VectorEx.Normalize(camera.Right.YZero())));
        Keys.Tilt(PadAxis.LeftY, -Vector3.Dot(way, VectorEx.Normalize(camera.Forward.YZero())));
    }
}
