/*
 * Builds the roster of a single-player match from the lobby's hand-off record and sends it as one
 * message to this game's client. Starting the component runs a coroutine that gives up at once
 * outside single play or in a replay, and otherwise waits for the match to load before it sends.
 * Each lobby player is turned into a new CharacterInfo, with his inclinations copied in last.
 */
using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Announces the roster when there is no match server to do it.</summary>
public sealed partial class SingleplayServer : Component
{
    /// <summary>Gives a player his inclinations; all of them in full when none are known.</summary>
    public static void CopyAIProb(CharacterInfo character, ZanraLobby2Game.AIActionProb? aiProb)
    {
        aiProb ??= new();
        // An AIProb that is already there is filled in place, so whoever holds it sees the new
        // values. The copy goes field by field between two types: an inclination added to both
        // must be added here too.
        AIProb to = character.aiprob ??= new();
        to.screen = aiProb.screen;
        to.steal = aiProb.steal;
        to.block = aiProb.block;
        to.threePoint = aiProb.threePoint;
        to.shootFake = aiProb.shootFake;
        to.boxout = aiProb.boxout;
        to.defFaceup = aiProb.defFaceup;
        to.defStance = aiProb.defStance;
        to.defPostSpin = aiProb.defPostSpin;
        to.dodge = aiProb.dodge;
        to.dribble = aiProb.dribble;
        to.threeLineMoving = aiProb.threeLineMoving;
        to.mark = aiProb.mark;
        to.rebound = aiProb.rebound;
        to.middleShoot = aiProb.middleShoot;
        to.insideShoot = aiProb.insideShoot;
        to.noMark = aiProb.noMark;
        to.helpTeam = aiProb.helpTeam;
        to.idle = aiProb.idle;
        to.insideDunk = aiProb.insideDunk;
        to.keepArea = aiProb.keepArea;
        to.layup = aiProb.layup;
        to.pickup = aiProb.pickup;
        to.postup = aiProb.postup;
        to.passRequest = aiProb.passRequest;
        to.pass = aiProb.pass;
    }

    /// <summary>Sends the players of the hand-off record as a match server would.</summary>
    public void SendGameStartCmd()
    {
        CharacterInfos roster = new();
        uint nextAI = Message.Channel.AI_CHAR_ID_OFFSET;
        foreach (ZanraLobby2Game.CharacterInfo player in ZanraLobby2Game.Instance.characters)
        {
            // The user gets the fixed ID 1, and only the others advance the counter: user, AI, AI
            // become 1, offset, offset + 1. A second USER_ORIGINAL would share ID 1.
            bool isUser = player.type == ZanraLobby2Game.CharacterType.USER_ORIGINAL;
            roster.charInfos.Add(Announce(player, isUser ? 1 : nextAI++));
        }

        Messenger.Send(Message.Channel.THIS_GAME_CLIENT, roster);
    }

    protected override void OnStart() => Run(AnnounceRoster());

    internal static CharacterInfo Announce(ZanraLobby2Game.CharacterInfo player, uint charID)
    {
        // The type is cast by number, so both CharacterType enums must keep matching values.
        CharacterInfo info = new()
        {
            type = (CharacterType)player.type,
            charID = charID,
            model = player.model,
            mentoid = player.mentoid,
            nickName = player.nickName,
            team = player.team,
            position = Vector3.Zero,
            connectlevel = CharacterConnectLevel.USER,
            yaw = 0f,
        };
        foreach (int mentor in player.mentor_list)
        {
            // Keeps the bits of a negative number instead of throwing: -1 becomes 4294967295.
            info.mentor_list.Add(unchecked((uint)mentor));
        }

        CopyAIProb(info, player.aiProb);
        return info;
    }

    private IEnumerator AnnounceRoster()
    {
        if (!GameModeHelper.singlePlay || ZanraLobby2Game.Instance.replay)
        {
            yield break;
        }

        while (!GameManager.Current.isLoaded)
        {
            yield return null;
        }

        SendGameStartCmd();
    }
}
