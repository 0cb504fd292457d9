using System.Numerics;
using Sideline;
using Zanra;
using ID = Zanra.CharacterBehaviour.ID;

/// <content>
/// What is done, in the order in which it is written. Only <see cref="Wait"/> and the <c>When</c>s let time pass, so
/// that whatever stands between two of them happens in one frame.
/// </content>
public sealed partial class Row
{
    /// <summary>Seconds for which a row waits for what should happen.</summary>
    private const double Patience = 6;

    internal List<Action<Rehearsal>> Script { get; } = [];

    public Row Press(Key button, double? seconds = null) => Press(Who.User, button, seconds);

    /// <summary>
    /// Holds a button for some seconds; unless told, just long enough not to take a shot or pass back.
    /// </summary>
    public Row Press(Who who, Key button, double? seconds = null)
    {
        double held = seconds ?? button switch
        {
            HeadlessMatch.Shoot => 0.3,
            HeadlessMatch.Pass => 0.2,
            _ => 0.1,
        };
        return Teams(who).Do(play => play.Press(who, button, held));
    }

    public Row Stick(float way) => Stick(Who.User, way);

    /// <summary>Tilts a stick a <see cref="Way"/> and keeps it there.</summary>
    public Row Stick(Who who, float way)
        => Teams(who).Do(play => play.Steer(who, VectorEx.FromYaw(Rehearsal.YawToRim(play[who].position) + way)));

    /// <summary>Tilts a stick to where another player stands.</summary>
    public Row StickTo(Who target, Who who = Who.User)
        => Teams(who).Teams(target).Do(play => play.Steer(who, play[target].position - play[who].position));

    public Row StickAtRest(Who who = Who.User) => Do(play => play.Steer(who, Vector3.Zero));

    /// <summary>Asks the door for an action that no button leads to; the row's own unless told.</summary>
    public Row Door(Who? who = null, ID? id = null, bool isConfirmed = false)
        => Do(play => Assert.True(
            play[who ?? Subject] is not { server: true } player
                || player.skill.ProcessZanraTransition(id ?? action, isConfirmed),
            "The door refuses."));

    /// <summary>The holder's ball flies to the rim without a shot of his, and scores or misses.</summary>
    public Row Throw(bool goalIn = false) => Do(play => play.Throw(goalIn));

    /// <summary>The holder's ball is suddenly loose, and drops from a height.</summary>
    public Row Drop(float x, float z, float height = 0.5f) => Do(play => play.Drop(new Vector3(x, height, z)));

    /// <summary>Anything else. Players may be put elsewhere here.</summary>
    public Row Do(Action<Rehearsal> step) => With(() => Script.Add(step));

    /// <summary>As <see cref="Do"/>, but before all that the row has been told so far.</summary>
    public Row First(Action<Rehearsal> step) => With(() => Script.Insert(0, step));

    public Row Wait(double seconds) => Do(play => play.Pass(seconds));

    public Row When(Func<Rehearsal, bool> condition, string what = "the row's condition")
        => Do(play => play.PassUntil(() => condition(play), Patience, what));

    public Row When(ID id) => When(Who.User, id);

    /// <summary>Waits until a player performs an action.</summary>
    public Row When(Who who, ID id) => Teams(who).When(play => play[who].state.behaviour == id, $"{id} of {who}");

    public Row When(string clipEvent, float early = 0) => When(Who.User, clipEvent, early);

    /// <summary>Waits until a player's clip reaches an event, or until so many seconds before that.</summary>
    public Row When(Who who, string clipEvent, float early = 0)
        => Teams(who).When(play => play.SecondsTo(who, clipEvent) <= early, $"\"{clipEvent}\" of {who}");

    public Row When(BallBehaviour.ID state) => When(play => play.Ball.state.behaviour == state, $"a ball in {state}");

    /// <summary>Puts a player under the miss that is in the air, and waits until he should jump for it.</summary>
    public Row UnderRebound(Who who = Who.User, float away = 0.6f)
        => When(BallBehaviour.ID.SHOOT)
            .Do(play => play.Place(who, play.Flight.GetPosition(play.Flight.ReboundEvent!.time + 0.4f), away))
            .When(play => GameTime.local > play.Ball.state.time + play.Flight.ReboundEvent!.time - 0.02f, "the rebound");

    private Row Teams(Who who) => With(() => Field(who));
}
