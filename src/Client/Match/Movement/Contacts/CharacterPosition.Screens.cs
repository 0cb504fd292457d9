using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Screens in a network match: who meets one head-on steps back or falls, once for each screen.</content>
public sealed partial class CharacterPosition
{
    /// <summary>The chance in percent of a fall at a screen, before each point of power adds one.</summary>
    private const float LeastFallPercent = 5;

    /// <summary>The chance in percent that his walking screen fells somebody, rather than pushing him a step back.</summary>
    public float ChanceToFell(Character contact) => PowerOver(contact) < 0 ? 0 : FallPercent(contact);

    private Step MeetScreen(Character screener, ref Vector3 move)
    {
        bool isSet = screener.state.behaviour == ID.OffenceScreen;
        if (isSet)
        {
            OnCollision?.Invoke(ID.OffenceScreen, character, screener);
        }

        if (screener.team == character.team)
        {
            return Step.Circles;
        }

        bool guards = State.behaviour == ID.AutoDefstance;
        bool isWeaker = PowerOver(screener) < 0;
        bool falls = isWeaker
            && RandomEx.Percent(FallPercent(screener) * (guards ? Define.OFFENCE_SCREEN_FALLDOWN_SCALE_FACTOR : 1));
        float screened = isSet ? Z_OFFSCEEN_ANGLE : Define.VIMOR_MOVING_SCREEN_ANGLE;
        if (VectorEx.Angle2(screener.Transform.Forward, -WayTo(screener)) >= screened)
        {
            return Step.Circles;
        }

        bool holdsHisOwn = !isSet && !isWeaker;
        bool isHeld = holdsHisOwn
            ? screener.m_uScreenTargetID == character.charID
            : character.m_uScreenTargetID == screener.charID;
        if (isHeld || character.screener == screener)
        {
            return holdsHisOwn || falls || character.m_bEndofStepBack ? Step.Circles : Step.GoesOn;
        }

        character.screener = screener;
        if (isSet && (isWeaker || !guards))
        {
            character.RequestCollisionEvent(screener.charID, falls ? ID.Falldown : ID.Stepback);
        }

        if (falls)
        {
            character.m_bEndofStepBack = false;
            character.skill.GetZanraBehaviour<Falldown>()?.StartFalldown(screener.position);
            return Step.GoesOn;
        }

        move = StartStepBack(screener, move, true);
        return Step.Stays;
    }

    /// <summary>The player carries his screen into somebody, whose client is told what comes of it.</summary>
    private Step ScreenOnTheMove(Character contact)
    {
        if (contact.team == character.team)
        {
            return Step.Circles;
        }

        bool isWeaker = PowerOver(contact) < 0;
        bool fells = !isWeaker && RandomEx.Percent(ChanceToFell(contact));
        if (VectorEx.Angle2(Transform.Forward, WayTo(contact)) >= Define.VIMOR_MOVING_SCREEN_ANGLE / 2)
        {
            return Step.Circles;
        }

        if (character.m_uScreenTargetID == contact.charID
            || contact.state.behaviour != ID.CharacterMove
            || character.skill.GetZanraBehaviour<VimorMovingScreen>()?.Meets(contact) != true)
        {
            return isWeaker || fells || contact.m_bEndofStepBack ? Step.Circles : Step.GoesOn;
        }

        if (!fells)
        {
            SendMoveStepBack(character, contact);
            return Step.Stays;
        }

        contact.m_bEndofStepBack = false;
        SendFallDown(character, contact);
        return Step.GoesOn;
    }

    private float FallPercent(Character contact) => LeastFallPercent + MathF.Max(0, -PowerOver(contact));
}
