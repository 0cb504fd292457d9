using System.Numerics;
using System.Text;
using Sideline;
using Xunit.Sdk;
using Zanra;
using Zanra.Network;

/// <summary>One playing of a <see cref="Row"/>, alone or against a match server.</summary>
public sealed partial class Rehearsal : IDisposable
{
    private const double FrameTime = 1.0 / 60;

    /// <summary>Metres in a frame that nobody covers on his own feet.</summary>
    private const float LongestStep = 0.5f;

    private static readonly GameMode[] s_onlineModes =
        [GameMode.MULTI_1ON1, GameMode.MULTI_2ON2, GameMode.MULTI_3ON3_AI4];

    private readonly Row _row;
    private readonly ulong _seed;
    private readonly Rulings _rulings;
    private readonly Dictionary<Who, Character> _players = [];
    private readonly List<string> _errors = [];
    private readonly StringBuilder _story = new();
    private MatchServer? _server;
    private BallState? _lastBall;
    private float _begin;
    private int _rulingsSaid;

    internal Rehearsal(Row row, ulong seed, Rulings rulings, bool isOnline)
    {
        (_row, _seed, _rulings, IsOnline) = (row, seed, rulings, isOnline);
        Match = new HeadlessMatch(
            1, (QuickStart.GameMode)(row.TeamSize - 1), row.WriteEntries, row.Characters, row.DealCards);
        Log.Written += NoteError;
    }

    /// <summary>A frame has been played.</summary>
    public event Action? Stepped;

    public HeadlessMatch Match { get; }

    public bool IsOnline { get; }

    public Ball Ball => Match.Ball;

    public Character User => this[Who.User];

    /// <summary>The recorded flight that the ball is on.</summary>
    public BallAnimation Flight => BallAnimation.Find(Ball.state.animation)!;

    /// <summary>What this client has told the match server; nothing in single play.</summary>
    public IEnumerable<Message> Sent => _server?.Heard.Select(heard => heard.Message) ?? [];

    /// <summary>Seconds since the row's first step.</summary>
    public float Now => GameTime.local - _begin;

    public Character this[Who who] => _players[who];

    public static float YawToRim(Vector3 place) => VectorEx.Yaw((Basket.Rim - place).YZero());

    /// <summary>Puts a player some metres short of a place, as seen from the middle of the court.</summary>
    public void Place(Who who, Vector3 place, float away = 0) => Match.Place(this[who], place.X, place.Z - away);

    /// <summary>Seconds until a player's clip reaches an event; none when it has no such event.</summary>
    public float? SecondsTo(Who who, string clipEvent)
    {
        CharacterState state = this[who].state;
        CharacterAnimation? clip = CharacterAnimation.Find(this[who].table!.bodyShape, state.motionstate);
        return clip?.FindEvent(clipEvent)?.time - (GameTime.local - state.time);
    }

    public void Pass(double seconds)
    {
        for (int left = (int)Math.Round(seconds / FrameTime); left > 0 && !Follows; left--)
        {
            Step();
        }
    }

    public void PassUntil(Func<bool> condition, double within, string what)
    {
        for (int left = (int)Math.Round(within / FrameTime); !Follows && !condition(); left--)
        {
            Assert.True(left > 0, $"Waited {within} s in vain for {what}.");
            Step();
        }
    }

    public void Dispose()
    {
        Log.Written -= NoteError;
        Match.Dispose();
    }

    internal void Play(bool isRefused = false)
    {
        SetUp();
        try
        {
            if (isRefused)
            {
                PlayRefusal();
                return;
            }

            _row.Script.ForEach(step => step(this));
            Judge();
        }
        catch (XunitException failure)
        {
            string where = isRefused ? "refused" : IsOnline ? "against the match server" : "in single play";
            throw new XunitException($"{_row.Name}, {where}: {failure.Message}\n{_story}");
        }
    }

    internal void Throw(bool goalIn)
    {
        Character holder = Ball.owner!;
        if (!(_isServed && IsOnline))
        {
            Match.RequestThrow(holder, goalIn);
        }

        LetGo(holder);
    }

    /// <summary>The holder's ball flies as a lob, without a pass of his.</summary>
    internal void Lob()
    {
        Character holder = Ball.owner!;
        const BallBehaviour.Type lob = BallBehaviour.Type.PASS_ALLEYOOP;
        BallAnimation flight = BallAnimation.Find(lob, 1, holder.position, false, 50)!;
        if (!IsOnline)
        {
            float now = GameTime.local;
            Ball.SendShootRequest(
                CharacterBehaviour.ID.AlleyoopPass, lob, holder.charID, now, flight.name, false,
                now, false, false, holder.position with { Y = 2 }, 0);
        }

        LetGo(holder);

        // A lob is anybody's from the start, and he would pick it up again at the height at which he held it.
        Match.Place(holder, -5, 5);
    }

    /// <summary>The match server, if there is one, sends the user's last record back as failed.</summary>
    internal void Refuse()
    {
        if (_server is not null)
        {
            CharacterState record = WireForm.Copy(Sent.OfType<CharacterState>().Last());
            record.success = false;
            _server.Say(Message.Channel.CHARACTER_SERVER(User.charID), record);
        }
    }

    internal void Drop(Vector3 place)
    {
        Character holder = Ball.owner!;
        if (!IsOnline)
        {
            Match.Host.ResetBallPosition(place);
        }

        LetGo(holder);
    }

    /// <summary>No action of the holder's gave the ball away, so none tells him that it is gone.</summary>
    private void LetGo(Character holder)
    {
        PassUntil(() => !Ball.IsOwner(holder.charID), 1, "the ball to leave");
        if (Follows)
        {
            _lettingGo = holder.server ? holder : null;
        }
        else if (holder.server)
        {
            holder.skill.ProcessZanraTransition(CharacterBehaviour.ID.CharacterMove, true);
        }
    }

    private void FindPlayers()
    {
        foreach (Character player in Character.GetAll())
        {
            _players[Enum.Parse<Who>(player.nickName!)] = player;
        }
    }

    private void SetUp()
    {
        FindPlayers();
        SilenceMinds();
        Match.SkipOpening();
        SilenceMinds();
        PlaceAll();
        Match.GiveBall(this[_row.Holder]);
        Match.Play(0.1);
        PlaceAll();
        HoldBall();

        // Long enough for the ball to be his without having just been caught.
        Match.Play(Define.RECEIVE_BUFF_DURATION + 0.1);
        FillGauges();
        if (IsOnline)
        {
            _server = MatchServer.TakeOver(s_onlineModes[_row.TeamSize - 1]);
        }

        Match.Engine.PlayChance.Seed(_seed);
        Begin();
    }

    private void HoldBall()
    {
        if (this[_row.Holder] is { server: true } holder)
        {
            holder.skill.ProcessZanraTransition(CharacterBehaviour.ID.Keep, true);
        }
    }

    private void Begin()
    {
        _begin = GameTime.local;
        this[_row.Holder].Known.NoteBall(isHis: false);
        foreach ((Who who, Character player) in _players)
        {
            player.stateChangedDelegate += state => NoteState(who, state);
        }
    }

    /// <summary>Who is given a special move of his own must pay for it; anybody else has it free of cost.</summary>
    private void FillGauges()
    {
        foreach (CharacterSkill skills in _players.Values.Select(player => player.skill))
        {
            foreach (CharacterBehaviour.ID move in skills.skillList.Select(skill => (CharacterBehaviour.ID)skill.id)
                .Where(skills.vimor!.IsVimor))
            {
                skills.vimor.Change(move);
                skills.vimor.Maximize();
            }
        }
    }

    private void SilenceMinds()
    {
        foreach (Character player in _players.Values.Where(player => player != User))
        {
            HeadlessMatch.StopBrain(player);
        }
    }

    private void PlaceAll()
    {
        foreach ((Who who, Character player) in _players)
        {
            Vector2 corner = new(who < Who.Rival ? -7 : 7, 0.5f + ((int)who % 3 * 1.2f));
            (Vector2 at, float turn) = _row.Places.GetValueOrDefault(who, (corner, 0));
            Vector3 place = new(at.X, 0, at.Y);
            player.Reset(place, YawToRim(place) + turn);
        }
    }

    private void Step()
    {
        if (_stepAll is not null)
        {
            _stepAll();
            return;
        }

        Dictionary<Who, Vector3> before = _players.ToDictionary(each => each.Key, each => each.Value.position);
        if (_server is null)
        {
            _rulings.Overhear();
        }
        else if (!_server.HasRefused)
        {
            _rulings.Repeat(_server, ref _rulingsSaid);
        }

        int heard = _server?.Heard.Count ?? 0;
        Match.Engine.Step(FrameTime);
        EndFrame();
        JudgeRepeats(heard);
        Assert.True(_errors.Count == 0, string.Join('\n', _errors));
        foreach ((Who who, Character player) in _players)
        {
            float step = VectorEx.DistanceYZero(before[who], player.position);
            Assert.True(step <= LongestStep || !Match.Manager.isDuringGame, $"{who} jumps {step:0.00} m in a frame.");
        }

        Stepped?.Invoke();
    }

    private void NoteBall()
    {
        if (Ball.state != _lastBall)
        {
            _hasWonBall |= _lastBall is not null && HasStarted && WinsBall(_lastBall, Ball.state);
            _lastBall = Ball.state;
            NoteWay(_lastBall);
            Tell($"ball {_lastBall.behaviour} of {Ball.lastOwner?.nickName} {_lastBall.animation}");
        }
    }

    private void NoteError(LogLevel level, string text)
    {
        if (level >= LogLevel.Error)
        {
            _errors.Add(text);
        }
    }

    private void Tell(string what) => _story.AppendLine($"  {Now:0.00} {what}");
}
