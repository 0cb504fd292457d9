using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>
/// Where the match server sees the players: shown to developers on request, or laid down for everybody.
/// </content>
public sealed partial class CharacterManager
{
    /// <summary>
    /// Shows markers where the server sees the players. Each answer of the server is followed by the next question.
    /// </summary>
    public bool SyncServerPos
    {
        get => syncServerPos;
        set
        {
            if (value == syncServerPos)
            {
                return;
            }

            syncServerPos = value;
            foreach (Character character in allCharacters)
            {
                character.serverCharPos.Active = value;
            }

            if (value)
            {
                QueryNextServerPosInfo();
            }
        }
    }

    public void QueryNextServerPosInfo() =>
        Messenger.Send(Message.Channel.PHYSICAL_SERVER, new C2SSyncCharPosNext { serialNum = 1 });

    public void HandleS2CSyncCharPos(S2CSyncCharPos syncInfo)
    {
        if (!syncServerPos)
        {
            return;
        }

        foreach (ServerCharPos place in syncInfo.serverCharPos)
        {
            if (Character.GetByID(place.CharID) is { } character)
            {
                Put(character.serverCharPos.Transform, place);
            }
        }

        QueryNextServerPosInfo();
    }

    /// <summary>Puts players at the server's places; their states and actions go on.</summary>
    public void HandleS2CSetCharacterPos(S2CSetCharacterPos positions)
    {
        foreach (ServerCharPos place in positions.serverCharPos)
        {
            if (Character.GetByID(place.CharID) is { } character)
            {
                Put(character.Transform, place);
            }
        }
    }

    /// <summary>A line of the server's calculations, for the statistics overlay.</summary>
    public void HandleCalCulLog(uint charId, DebugCalculog ServerLog) =>
        UIStatisticInfo.Text("[ServerLog]", ServerLog.Calculog ?? "");

    /// <summary>Takes the server's debugging positions, which this client has no use for.</summary>
    public void HandleDebug_Position(Debug_PositionPacket debug_positionpacket)
    {
    }

    private static void Put(Transform transform, ServerCharPos place)
    {
        transform.Position = new Vector3(place.x, transform.Position.Y, place.z);
        if (!float.IsNaN(place.yaw))
        {
            transform.LocalRotation = Angles.ToRotation(new Vector3(0, place.yaw, 0));
        }
    }
}
