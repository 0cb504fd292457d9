using Sideline;
using Zanra.Network;

namespace Zanra.Serving;

/// <content>What the overlays for developers show of the server. The game of a player never asks for it.</content>
internal sealed partial class Umpire
{
    private readonly HashSet<Seat> _developers = [];

    /// <summary>
    /// Tells a developer's client where all characters are and what its gauge holds. From then on the client also
    /// learns how each chance came about.
    /// </summary>
    private void TellDeveloper(Seat seat)
    {
        S2CSyncCharPos view = new() { ballPos = Ball.Current.position };
        view.serverCharPos.AddRange(Character.GetAll().Select(PlaceOf));
        seat.Send(view);
        if (Character.GetByID(seat.CharID)?.skill.vimor is { } vimor)
        {
            Tell(seat, PacketID.DEBUG_VIMORGAGEPACKET, new VimorGagePacket
            {
                time = GameTime.local,
                CharID = seat.CharID,
                Gage = vimor.gauge,
            });
        }

        if (_developers.Add(seat) && _developers.Count == 1)
        {
            new SceneObject(nameof(UIStatisticInfo)).Add<UIStatisticInfo>().Added += TellReading;
        }
    }

    private void TellReading(string reading)
    {
        foreach (Seat seat in _developers.Where(static seat => seat.IsPlaying))
        {
            Tell(seat, PacketID.DEBUG_CALCU_LOG, new DebugCalculog { charID = seat.CharID, Calculog = reading });
        }
    }

    private static void Tell(Seat seat, PacketID id, Message news)
        => seat.Send(id, Message.Channel.CHARACTER_CLIENT(seat.CharID), news);
}
