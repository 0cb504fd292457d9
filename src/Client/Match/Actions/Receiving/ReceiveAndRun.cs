namespace Zanra;

/// <summary>The catch is the first step of a break, to the side that the stick shows.</summary>
public class ReceiveAndRun : CharacterBehaviour
{
    /// <summary>The categories of the clips, in the order of <see cref="Type"/>.</summary>
    public static readonly string[] categories = ["back", "left", "right"];

    private static readonly ActionClips s_clips = new()
    {
        Items = [.. categories.Select(side => new ActionClip($"receive_dash_{side}", side))],
    };

    public Type type;

    /// <summary>Where he breaks to, as seen on the way to the rim.</summary>
    public enum Type
    {
        Back = 0,
        Left = 1,
        Right = 2,
    }

    public override ID charBehavID => ID.ReceiveAndRun;

    public override ActionClips clips => s_clips;

    public Dribble? dribble => skill.GetZanraBehaviour<Dribble>();

    public override void SetAnimationInventory(bool reset = false) => FillInventory(clips);

    /// <summary>Who has to take the ball out has turned only when it is nearly too late: a light would just flash.</summary>
    public override bool isOffered
        => skill.hasReceiveBuff && character.input.isMoving && gameManager.state.behaviour != GameBehaviour.ID.BallClear;

    public override bool CanBehaviour()
    {
        Type? side = stickAngle switch
        {
            > -135 and < 0 => Type.Left,
            > 0 and < 135 => Type.Right,
            (> 135 and < 180) or (> -180 and < -135) => Type.Back,
            _ => null,
        };
        type = side ?? type;
        return side is not null;
    }

    public override void ProcessSingleBehaviour() => StartReceiveAndRun();

    public override void ProcessMultiBehaviour() => StartReceiveAndRun();

    public override void OnAnimEnd(string animState) => _ = server && DribbleOrRunOn();

    public void StartReceiveAndRun()
    {
        animationInventory.SetCategory(categories[(int)type]);
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position.YZero()));
        state.forceAnimPlay = false;
        state.collision = true;
        character.CharacterStopNow();
        Announce();
        animationInventory.Reset();
    }
}
