using OptionType = Zanra.Debug_GameOptionPacket.optionType;

namespace Zanra;

/// <content>Developers set the clocks.</content>
public sealed partial class Host
{
    /// <summary>Takes one request to change an option of the match. Only the clocks can be changed.</summary>
    public void ProcessDebugPackets()
    {
        if (Messenger.Receive<Debug_GameOptionPacket>(Message.Channel.GAME_SERVER) is not { } request)
        {
            return;
        }

        float seconds = Math.Max(0, request.value1);
        switch (request.type)
        {
            case OptionType.GameRemainTime:
                state.matchRemainTime = seconds;
                break;
            case OptionType.GameAttackTime:
                state.attackRemainTime = seconds;
                break;
        }
    }
}
