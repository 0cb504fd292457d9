using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>
/// What every machine of a match knows of a player, whoever simulates him: worked out from his records and the ball's
/// states. What an action notes on its player is known to his own machine only, so a rule about somebody else asks here.
/// </summary>
public sealed class KnownFacts(Character player)
{
    /// <summary>For so many seconds his team-mates remember that he has called for the ball.</summary>
    private const float RemembersCall = 3;

    private ID _action;

    private float _calledAt = -RemembersCall;

    /// <summary>The shot that he has called off.</summary>
    private int _calledOff;

    /// <summary>His last record has him dribble, whether or not the ball is known to be his yet.</summary>
    private bool _dribbles;

    private bool _hasBall;

    /// <summary>The hand of the last dribble that was told, which may have ended by then.</summary>
    private bool _isRightHand = true;

    /// <summary>Counts his actions: so one shot or screen can be told from the next.</summary>
    public int Actions { get; private set; }

    /// <summary>He calls for the ball.</summary>
    public bool CallsForBall => player.state.giveMeTheBall;

    /// <summary>He calls for the ball, or has a moment ago and not had it since.</summary>
    public bool WantsBall => CallsForBall || GameTime.local - _calledAt < RemembersCall;

    /// <summary>
    /// He has the ball in the right hand, or had it there when he last dribbled with it. Online this is what the others
    /// were told: he changes hands before he says so.
    /// </summary>
    public bool IsRightHanded => _isRightHand || !HoldsBall;

    /// <summary>He has dribbled since he got the ball.</summary>
    public bool HasDribbled { get; private set; }

    /// <summary>How many more jump shots he can turn into fakes before he lets go of the ball.</summary>
    public int FakesLeft { get; private set; } = Shoot.FAKE_COUNT;

    /// <summary>He has dribbled or faked since he got the ball, which tells that a shot may come.</summary>
    public bool MayBeRead => HasDribbled || FakesLeft < Shoot.FAKE_COUNT;

    /// <summary>He goes on with a jump shot that he has called off.</summary>
    public bool IsFaking => player.state.behaviour == ID.Shoot && _action == ID.Shoot && _calledOff == Actions;

    /// <summary>His jump shot can still turn out to be a fake.</summary>
    public bool MayFake => player.state is { behaviour: ID.Shoot } shot && !IsFaking && FakesLeft > 0
        && !Shoot.IsPutUp(shot) && player.AnimEvent(shot.motionstate, CharAnimEvents.cancel) is { } cancel
        && GameTime.local < shot.time + cancel.time;

    private bool HoldsBall => Ball.Instance?.IsOwner(player.charID) == true;

    /// <summary>
    /// He does something: on his own machine whatever he announces, elsewhere whatever has arrived, shown or not. What a
    /// copy begins by itself is no news.
    /// </summary>
    public void Note(ID action, string clip)
    {
        // Who has lost the ball by then has all his fakes again, whichever of the two is heard first.
        FakesLeft -= HoldsBall && _action == ID.Shoot && action == ID.Keep && FakesLeft > 0 ? 1 : 0;
        bool isNew = _action != action;
        _action = action;
        Actions += isNew ? 1 : 0;
        _calledAt = clip == CharacterMove.Call ? GameTime.local : _calledAt;
        if (isNew || !player.server || GameModeHelper.singlePlay)
        {
            NoteHand(clip);
        }

        // Who is told late may see a dribble after its pass, or before he knows whose the ball is. The match's state has no
        // say: each machine learns of it at another moment, and whoever sets an attack up with a dribble goes on with it.
        _dribbles = _action is ID.Dribble or ID.ReceiveAndRun or ID.TurnaroundJump or ID.Postup;
        HasDribbled |= _dribbles && HoldsBall;
    }

    /// <summary>Everybody is told which clip he plays.</summary>
    public void NoteHand(string clip) => _isRightHand = Dribble.IsRightHand(clip) ?? _isRightHand;

    /// <summary>A state of the ball is in force.</summary>
    public void NoteBall(bool isHis)
    {
        _isRightHand |= !isHis || (!_hasBall && !_dribbles);
        _hasBall = isHis;
        HasDribbled = isHis && (HasDribbled || _dribbles);
        FakesLeft = isHis ? FakesLeft : Shoot.FAKE_COUNT;
        _calledAt = isHis ? -RemembersCall : _calledAt;
    }

    /// <summary>The line was down, so that whatever he has done last is not known.</summary>
    public void Forget()
    {
        Note(ID.None, "");
        NoteBall(isHis: false);
    }

    /// <summary>He keeps the ball that he was going to shoot.</summary>
    public void NoteCallOff() => _calledOff = Actions;
}
