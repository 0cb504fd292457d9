using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra.Serving;

/// <content>
/// Pushes and falls. The pusher's own client has rolled them, and the server rolls nothing again. It asks whether the
/// two characters have touched, whether it was time for another push, and whether this client wins far more often than
/// its chances allow.
/// </content>
internal sealed partial class Umpire
{
    /// <summary>
    /// Metres between two characters that touch. Two bodies of usual size touch at 1.3 in a box-out, and no copy is
    /// exactly where its character is.
    /// </summary>
    private const float LongestTouch = 2;

    /// <summary>
    /// The longest push in metres. The pusher's client sees the other character late, so it may tell a longer one.
    /// </summary>
    private const float LongestPush = 1.2f;

    /// <summary>Metres by which a box-out may be farther from the rim than its rule allows.</summary>
    private const float BoxOutRoom = 1;

    private static bool Touches(Entrant pusher, Entrant other)
        => other.Character.team != pusher.Character.team
            && other.HasBeenNear(pusher.Character.position, LongestTouch);

    /// <summary>
    /// Whether a push can be true. A post-up pushes any opponent in the holder's way. The other actions never push the
    /// holder, and a box-out works only under the rim while the ball is free. A character that still steps back from a
    /// push is not pushed again: else it could never do anything else.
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

    /// <summary>
    /// Whether a walking screen can have felled this opponent. It fells one in many; the others step back.
    /// </summary>
    private static bool Fells(Entrant screener, Entrant felled)
        => Touches(screener, felled) && !Ball.Current.IsOwner(felled.Character.charID)
            && screener.MeetsInScreen(felled.Character.charID)
            && screener.MayFell(screener.Character.positioner.ChanceToFell(felled.Character));

    /// <summary>Shortens a push to one step from where the server sees the pushed character.</summary>
    private static void Shorten(MoveStepBack push)
    {
        Vector3 start = Character.GetByID(push.stepbackcharID)!.position.YZero();
        Vector3 end = Approach.Straight(start, new Vector3(push.targetPosX, 0, push.targetPosZ), LongestPush);
        (push.targetPosX, push.targetPosZ) = (end.X, end.Z);
    }

    /// <summary>
    /// Passes on a push or a fall. It goes to all clients, also to the one that plays the pushed character.
    /// </summary>
    private void PassOnContact(Entrant entrant, Message contact, Entrant other)
    {
        _seats.Tell(Message.Channel.CHARACTER_CLIENT(entrant.Character.charID), contact);
        other.NoteTold(contact);
        Show(entrant, contact);
        if (other.Character.state.behaviour is ID.Stepback or ID.Falldown)
        {
            other.Action = other.Character.state.behaviour;
            other.NoteReaction();
            Overrule(other);
            if (contact is Send_FallDown && other.Action == ID.Falldown)
            {
                other.Fell(other.Character.state);
            }
        }
    }

    /// <summary>
    /// Whether a character that falls has run into this defender, and the defender knows how to gather the ball that it
    /// loses.
    /// </summary>
    private bool HasRunInto(Character faller, uint takerID)
        => _entrants.TryGetValue(takerID, out Entrant? taker) && taker.Character.GetZanraBehaviour(ID.DefstancePickup) is not null
            && Touches(_entrants[faller.charID], taker);
}
