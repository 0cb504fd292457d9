using Xunit.Sdk;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <summary>
/// One way to one action: who stands where with which skills, what is pressed when, and what must come of it. Whatever
/// else a row says, the action must start, play clips that exist and end in time; nobody may jump across the court or
/// dribble without the ball, and nothing may be logged as an error.
/// </summary>
/// <param name="action">The action that must start. Its player is given the skill that brings it.</param>
/// <param name="how">Tells two rows of one action apart.</param>
public sealed partial class Row(ID action, string how = "")
{
    private const ulong MostSeeds = 30;

    private bool _isByChance;
    private bool _isRefused;
    private bool _isPlayedOnline = true;

    public string Name => $"{(int)action} {action} {how}".TrimEnd();

    internal ID Action => action;

    internal Who Subject { get; private set; }

    internal string? Clip { get; private set; } = "";

    internal ID? Successor { get; private set; }

    internal (string Text, Func<Rehearsal, bool> IsMet)? Outcome { get; private set; }

    internal List<Action<Rehearsal>> Checks { get; } = [];

    internal List<(Who Who, ID Action)> Told { get; } = [];

    internal bool Runs { get; private set; } = true;

    internal bool IsSent { get; private set; } = true;

    /// <summary>Why a real match server can't be asked to rule as single play does, or none.</summary>
    internal string? Unserved { get; private set; }

    /// <summary>What never misses alone, a real match server rolls: without luck the two differ.</summary>
    internal bool IsRolledOnline { get; private set; }

    /// <summary>A real match server can be compared with single play.</summary>
    internal bool IsPlayedAlone { get; private set; } = true;

    /// <summary>The action is not the user's but this player's.</summary>
    public Row Of(Who who) => With(() => Subject = Field(who));

    /// <summary>The name of a clip of the action begins so.</summary>
    public Row Plays(string clip) => With(() => Clip = clip);

    public Row PlaysNoClip() => With(() => Clip = null);

    /// <summary>The action that follows, where it is not enough that it is holding, running or dribbling.</summary>
    public Row Then(ID next) => With(() => Successor = next);

    /// <summary>What becomes of the ball. Unless a row says so, a shot flies and a pass reaches a team-mate.</summary>
    public Row Ball(string text, Func<Rehearsal, bool> isMet) => With(() => Outcome = (text, isMet));

    public Row BallTo(Who who) => Ball($"reaches {Field(who)}", play => play.Ball.IsOwner(play[who].charID));

    public Row BallIs(BallBehaviour.ID state) => Ball($"is {state}", play => play.Ball.state.behaviour == state);

    public Row BallAnywhere() => Ball("is anywhere", _ => true);

    /// <summary>Asserts something more, when everything else has happened.</summary>
    public Row Check(Action<Rehearsal> check) => With(() => Checks.Add(check));

    /// <summary>The row hangs on a roll: it holds if it does with one of the first seeds.</summary>
    public Row ByChance() => With(() => _isByChance = true);

    /// <summary>Online it is the server that starts the row's action, with the record that single play made.</summary>
    public Row StartedByServer() => StartedByServer(Subject, action).NotSent();

    /// <summary>Online it is the server that starts this action of this player.</summary>
    public Row StartedByServer(Who who, ID id) => With(() => Told.Add((who, id)));

    /// <summary>The action tells the match server nothing of itself.</summary>
    public Row NotSent() => With(() => IsSent = false);

    /// <summary>For a skill that never runs: it is given, and only the row's own checks show its effect.</summary>
    public Row NeverRuns() => With(() => Runs = false).NotSent();

    /// <summary>For what happens in single play only.</summary>
    public Row OnlyAlone() => With(() => _isPlayedOnline = false);

    /// <summary>For what a real match server never lets happen, and why.</summary>
    public Row NeverServed(string why) => OnlyAlone().With(() => Unserved = why);

    public Row RolledOnline() => With(() => IsRolledOnline = true);

    /// <summary>For what happens in network play only. The ball stays where it is.</summary>
    public Row OnlyOnline() => With(() => IsPlayedAlone = false);

    /// <summary>Plays the row a third time, against a match server that refuses its action.</summary>
    public Row AlsoRefused() => With(() => _isRefused = true);

    /// <summary>Plays the row and fails with everything that happened in it.</summary>
    public void Prove()
    {
        for (ulong seed = 1; ; seed++)
        {
            try
            {
                Prove(seed);
                return;
            }
            catch (XunitException) when (_isByChance && seed < MostSeeds)
            {
                // The roll went the other way; the last seed's failure is the one that shows.
            }
        }
    }

    private void Prove(ulong seed)
    {
        Rulings rulings = new();
        if (IsPlayedAlone)
        {
            using Rehearsal alone = new(this, seed, rulings, isOnline: false);
            alone.Play();
        }

        if (_isPlayedOnline)
        {
            using Rehearsal online = new(this, seed, rulings, isOnline: true);
            online.Play();
        }

        if (_isRefused)
        {
            using Rehearsal refused = new(this, seed, rulings, isOnline: true);
            refused.Play(isRefused: true);
        }
    }

    private Row With(Action change)
    {
        change();
        return this;
    }
}
