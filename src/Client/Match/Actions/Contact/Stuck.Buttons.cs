using System.Numerics;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <content>What the buttons begin for a player who is stuck. The first action that may start wins.</content>
public sealed partial class Stuck
{
    private static readonly ID[] s_specialMovesWithBall =
    [
        ID.OverdribbleAndDunk, ID.BackstepFastFadeaway, ID.SkyHookShot, ID.OnemanAlleyoop, ID.DriveinFakeJumpShot,
        ID.BackRollTurn, ID.ThreePointFreeThrow, ID.VimorDoubleClutch, ID.VimorWelcomeToVimorCity,
        ID.VimorManualThreepointshot, ID.VimorWizSpecialDunk, ID.VimorDreamShakelayup, ID.VimorSpinMove,
        ID.VimorForceAlleyoopDunk, ID.KillerPass, ID.VimorNewbieJumpShot, ID.VimorNewbieDunk, ID.VimorNewbieDrivein,
    ];

    private static readonly ID[] s_specialMovesWithoutBall =
    [
        ID.DefenseSteal, ID.VimorInterceptCatch, ID.StealAndCatch, ID.VimorManualChipout, ID.PowerRebound,
        ID.DivingSmash, ID.PowerBoxout, ID.VimorVolleyballBlocking, ID.BackstepJumpShot, ID.VimorDash, ID.BlockAndCatch,
        ID.VimorTabDunk, ID.VimorPowerBlock, ID.VimorExBlockAndCatch,
    ];

    private static readonly ID[] s_firstShots = [ID.UnderBasketDunk, ID.TollanDrill];
    private static readonly ID[] s_shots = [.. s_firstShots, ID.Shoot];
    private static readonly ID[] s_passes = [ID.DirectPass, ID.Pass];
    private static readonly ID[] s_reaches = [ID.Divingcatch, ID.Steal, ID.FastCatch];

    protected override ReadOnlySpan<ID> specialMoves => ownsBall ? s_specialMovesWithBall : s_specialMovesWithoutBall;

    public override ID MoveOf(Button button) => button switch
    {
        _ when !ownsBall => button == Button.RECTANGLE
            ? FirstOffered(CharacterMove.DriveButtonOf(character))
            : skill.GetZanraBehaviour(ID.CharacterMove)?.MoveOf(button) ?? ID.None,
        Button.CIRCLE => FirstOffered(s_shots),
        Button.CROSS => FirstOffered(s_passes),
        Button.RECTANGLE => FirstOffered(Dribble.MoveByStick(character, rim.Position)),
        _ => FirstOffered(ID.Postup),
    };

    /// <summary>The drive button of a ball handler, with the stick.</summary>
    public static bool RectangleInputTransition(Character character, Vector3 rimPosition)
        => character.input.rectangle && Dribble.TryMoveByStick(character, rimPosition);

    public void SetStuckDribbleTransition()
    {
        if (!server
            || RectangleInputTransition(character, rim.Position)
            || (triangleInput && Try(ID.Postup))
            || TrySpecialMove()
            || (circleInput
                && (gameManager.state.behaviour == GameBehaviour.ID.BallClear || TryFirst(s_firstShots) || TryShot())))
        {
            return;
        }

        if (crossInput && !character.giveMeTheBall_Pass && !IsBeforeBallOut(character.m_fStartPassTime))
        {
            TryFirst(s_passes);
        }
    }

    public void SetMoveTransition()
    {
        if (!server
            || TrySpecialMove()
            || Try(ID.Pickup)
            || CharacterMove.CircleInputTransition(character, gameManager, ball)
            || (crossInput && TryFirst(s_reaches))
            || TriangleInputTransition())
        {
            return;
        }

        RectangleInputTransition();
    }

    public bool TriangleInputTransition() => !ownsBall && triangleInput && (Try(ID.Boxout) || Try(ID.Defstance));

    /// <summary>The drive button of a player without the ball.</summary>
    public bool RectangleInputTransition()
        => !ownsBall && CharacterMove.PressesDrive(character) && skill.AnswerButton(CharacterMove.DriveButtonOf(character));

    private bool TryShot()
        => (trainedAction != ID.Tenacity && Dribble.TryTaughtShot(skill))
            || skill.ProcessZanraTransition(Dribble.ChooseShot(character, (Dribble.Cheat)cheat), true);
}
