using Sideline;

namespace Zanra;

/// <summary>
/// This client's whole view of the ball: what it does now, what it did before and what it will do next. The authority
/// says so in <see cref="BallState"/> records; one of five controls moves the ball by the record in force.
/// </summary>
[StepOrder(MatchStep.Ball)]
public sealed partial class Ball : Singleton<Ball>
{
    /// <summary>The ways in which the ball can move, by the behaviour that they serve.</summary>
    public readonly Dictionary<BallBehaviour.ID, BallBehaviour> controls = [];

    /// <summary>The control that moves the ball now.</summary>
    [SetByCode] public BallBehaviour curControl = null!;

    /// <summary>Whether the ball belongs to nobody.</summary>
    public bool looseball = true;

    /// <summary>The free or shot ball has touched the ground.</summary>
    public bool isCollidedWithTheGround;

    /// <summary>Who will hold the ball, as far as the authority has said.</summary>
    public Character? predictOwner;

    /// <summary>Told of every record that time puts into force, after everybody who always hears of it.</summary>
    public StateChangedDelegate? stateChangedDelegate;

    /// <summary>Told when the ball becomes loose or ceases to be.</summary>
    public LooseBallChangedDelegate? looseBallChangedDelegate;

    /// <summary>Told by the authority when it calls a shot off.</summary>
    public ShootCancelledDelegate? shootCancelledDelegate;

    public delegate void StateChangedDelegate(BallState state);

    public delegate void LooseBallChangedDelegate(bool isLoose);

    public delegate void ShootCancelledDelegate(BallState state);

    protected override void OnCreated() => CreatePresentation();

    protected override void OnStart()
    {
        Messenger.Subscribe(Message.Channel.BALL_CLIENT);
        foreach (BallBehaviour control in Object.GetAllInChildren<BallBehaviour>(inactiveToo: true))
        {
            control.Enabled = false;
            controls.Add(control.ballBehavID, control);
        }

        SwitchControl(state.behaviour);
    }

    protected override void OnFrame()
    {
        ApplyDueStates();
        bool isLoose = state.IsLooseBall(GameTime.local, looseball);
        if (isLoose != looseball)
        {
            looseBallChangedDelegate?.Invoke(isLoose);
        }

        looseball = isLoose;
    }

    protected override void OnLateFrame()
    {
        PlaceSeenBall();
        PlayBounce();
        lastPos = position;
    }

    private void SwitchControl(BallBehaviour.ID behaviour)
    {
        curControl = controls[behaviour];
        curControl.Enabled = true;
    }
}
