using System.Numerics;

namespace Zanra;

/// <content>Contacts that the authority has decided: who stops, falls or steps back.</content>
public sealed partial class CharacterManager
{
    /// <summary>Stops a player where he stands, wherever the authority thinks that is.</summary>
    public void HandleStop(uint charId, Stop stop)
    {
        if (Character.GetByID(charId) is { } character && !MayNotStop(PacketID.STOP, character))
        {
            character.state.success = false;
            character.CharacterStopNow();
        }
    }

    public void HandleCollision(uint charID, Collision collsion)
    {
        if (Character.GetByID(charID) is { } character && !MayNotStop(PacketID.COLLISION, character))
        {
            character.state.behaviour = collsion.behaviour;
            character.CollideStop(character.position);
            character.state.position = character.position;
        }
    }

    /// <summary>A box-out has knocked a player down.</summary>
    public void HandleFallDown(uint charID, bool isServer, Send_FallDown falldownpkt)
    {
        if (!IsOfThisTurn(falldownpkt.turn) || Character.GetByID(falldownpkt.falldowncharID) is not { } faller)
        {
            return;
        }

        faller.state.turn = falldownpkt.turn;
        faller.state.yaw = falldownpkt.yaw;
        if (Character.GetByID(falldownpkt.boxoutcharID) is { } causer)
        {
            faller.screener = causer;
            faller.GetZanraBehaviour<Falldown>(CharacterBehaviour.ID.Falldown)?.StartFalldown(causer.position.YZero());
        }
    }

    /// <summary>A post-up or a box-out has pushed a player back.</summary>
    public void HandleMoveStepBACK(uint charID, bool isServer, MoveStepBack movestepback)
    {
        if (!IsOfThisTurn(movestepback.turn)
            || Character.GetByID(movestepback.stepbackcharID) is not { } character
            || character.currentBehaviour?.CheckSkipStepBackPacket() == true)
        {
            return;
        }

        CharacterState state = character.state;
        state.turn = movestepback.turn;
        state.yaw = movestepback.yaw;
        state.lookTarget = 0;
        state.markTarget = 0;
        state.time = GameTime.local;
        state.behaviour = movestepback.behaviour;
        state.motionstate = "stepback";
        state.charanim = "";
        state.giveMeTheBall = false;
        if (Character.GetByID(movestepback.postupcharID) == null)
        {
            return;
        }

        character.m_bZMoveCollide = false;
        character.stepsBackOnTheSpot = false;
        character.m_vDest = new Vector3(movestepback.targetPosX, 0, movestepback.targetPosZ);
        BeginLeg(character);
        character.m_vCurPos = character.position;
        character.m_fStartStepBackTime = GameTime.local;
        state.behaviour = CharacterBehaviour.ID.Stepback;
        state.targetPosition = character.m_vDest;
        state.rootAnimScale = null;
        state.forceAnimPlay = false;
        state.collision = true;
        state.success = false;
        if (character.server)
        {
            character.state = state;
            Begin(character);
        }
        else
        {
            character.Hear(state);
        }
    }

    /// <summary>
    /// Messages about a match that this client decides itself, or about an earlier possession, are worthless.
    /// </summary>
    private static bool IsOfThisTurn(uint turn) =>
        turn == GameManager.Current.state.turn && !GameModeHelper.singlePlay;

    private bool MayNotStop(PacketID id, Character character) =>
        CheckSkip(id, character, null, isReserved: false) || character.CheckRebound();

    /// <summary>
    /// Lets a player simulated here begin what the authority has put into his state, without telling it back.
    /// </summary>
    private static void Begin(Character character)
    {
        character.skill.ProcessZanraStartActon(character.state);
        character.NotifyStateChanged(dontNotify: true);
    }
}
