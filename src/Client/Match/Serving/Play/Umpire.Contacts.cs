using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <content>
/// Whom a player pushes or fells. His own client has rolled that, and nothing is rolled again: what counts is whether he was
/// there, whether it was time, and that nobody is far luckier than his chances.
/// </content>
internal sealed partial class Umpire
{
    /// <summary>
    /// Metres between two who touch. Bodies of usual size that box out do so from 1.3, and no copy is quite where its player is.
    /// </summary>
    private const float LongestTouch = 2;

    /// <summary>Metres of a push, with room for what the pusher has not seen yet.</summary>
    private const float LongestPush = 1.2f;

    /// <summary>Metres by which a box-out may leave the room that it has under the rim.</summary>
    private const float BoxOutRoom = 1;

    private static bool Touches(Entrant pusher, Entrant other)
        => other.Character.team != pusher.Character.team
            && other.HasBeenNear(pusher.Character.position, LongestTouch);

    /// <summary>
    /// A post-up pushes whoever is in the holder's way; the others never push the holder, and a box-out only fights for a free
    /// ball under the rim. Nobody is pushed again before he has taken his step: he could never do anything else.
    /// </summary>
    private bool Pushes(Entrant pusher, Entrant pushed)
    {
        (Character character, Character other) = (pusher.Character, pushed.Character);
        if (other.state.behaviour == ID.Stepback || !Touches(pusher, pushed))
        {
            return false;
        }

        float percent = character.GetZanraBehaviour(pusher.Action)?.PushChance(other) ?? 0;
        bool isOthersBall = Ball.Current.IsOwner(other.charID);
        return pusher.Action switch
        {
            ID.Postup or ID.StuckPostUp => Ball.Current.IsOwner(character.charID)
                && pusher.MayPush(Define.POST_UP_COLLISION_INTERVAL, percent),
            ID.Boxout or ID.StuckBoxOut => !isOthersBall && _ballWay.Any(static seen => seen.IsFree)
                && Stage.Current.DistanceToRim(character.position) < Boxout.Range + BoxOutRoom
                && pusher.MayPush(character.stat.global.BoxOutInterval, percent),
            ID.VimorMovingScreen => !isOthersBall && pusher.MeetsInScreen(other.charID),
            _ => false,
        };
    }

    /// <summary>A walking screen fells one in many; the others step back.</summary>
    private static bool Fells(Entrant screener, Entrant felled)
        => Touches(screener, felled) && !Ball.Current.IsOwner(felled.Character.charID)
            && screener.MeetsInScreen(felled.Character.charID)
            && screener.MayFell(screener.Character.positioner.ChanceToFell(felled.Character));

    /// <summary>Nobody is pushed farther than a step, wherever the pusher has seen him.</summary>
    private static void Shorten(MoveStepBack push)
    {
        Vector3 start = Character.GetByID(push.stepbackcharID)!.position.YZero();
        Vector3 end = Approach.Straight(start, new Vector3(push.targetPosX, 0, push.targetPosZ), LongestPush);
        (push.targetPosX, push.targetPosZ) = (end.X, end.Z);
    }

    /// <summary>It is about the other one, whom the sender only shows: so it is news to him too.</summary>
    private void PassOnContact(Entrant entrant, Message contact, Entrant other)
    {
        _seats.Tell(Message.Channel.CHARACTER_CLIENT(entrant.Character.charID), contact);
        Show(entrant, contact);
        if (other.Character.state.behaviour is ID.Stepback or ID.Falldown)
        {
            other.Action = other.Character.state.behaviour;
            Overrule(other);
            if (contact is Send_FallDown && other.Action == ID.Falldown)
            {
                other.Fell(other.Character.state);
            }
        }
    }

    /// <summary>Who falls over a defender may lose the ball to him, if he knows how to gather it.</summary>
    private bool HasRunInto(Character faller, uint takerID)
        => _entrants.TryGetValue(takerID, out Entrant? taker) && taker.Character.GetZanraBehaviour(ID.DefstancePickup) is not null
            && Touches(_entrants[faller.charID], taker);
}
