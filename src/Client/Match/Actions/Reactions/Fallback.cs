using System.Numerics;

namespace Zanra;

/// <summary>A character is pushed back by a stronger one. He keeps the ball, and can still jump for a block.</summary>
public sealed partial class Fallback : CharacterBehaviour
{
    private const string Clip = "fallback";

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };
    private static readonly ID[] s_blocks = [ID.ShotBlock, ID.FastBlock, ID.SideBlock];

    public override ID charBehavID => ID.Fallback;

    public override ActionClips clips => s_clips;

    protected override ReadOnlySpan<ID> specialMoves => Guarding.SpecialBlocks;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartFallback(rim.Position, false);

    public override void ProcessMultiBehaviour() => StartFallback(rim.Position, false);

    public override void OnBegun() => Sound.Play("crash", character);

    /// <summary>Begins to stagger back from a place. <paramref name="keyinput"/> changes nothing.</summary>
    public void StartFallback(Vector3 lookAt, bool keyinput)
    {
        if (GameModeHelper.singlePlay)
        {
            SingleStartFallback(lookAt);
        }
        else
        {
            MultiStartFallback(lookAt, keyinput);
        }
    }

    public void SingleStartFallback(Vector3 lookAt)
    {
        BeginFallback(lookAt);
        Announce();
    }

    public void MultiStartFallback(Vector3 lookAt, bool keyinput)
    {
        if (server)
        {
            BeginFallback(lookAt);
            character.CharacterStopNow();
            Announce();
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (ownsBall || !triangleInput || !Try(ID.Defstance))
        {
            KeepOrRunOn();
        }
    }

    protected override void OnFrame()
    {
        if (!(circleInput && TryFirst(s_blocks)))
        {
            TrySpecialMove();
        }
    }

    private void BeginFallback(Vector3 lookAt)
    {
        BeginClip(position.YZero(), YawTo(lookAt), Clip);
        state.forceAnimPlay = true;
    }
}
