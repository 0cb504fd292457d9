using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Lets a player's name be read only where it lies on the floor. In a crowd it would cover whoever stands before him,
/// the ball or another name, and be taken for theirs. The viewer's own name moves below what covers it, as long as it
/// stays at his feet.
/// </summary>
[StepOrder(MatchStep.Interface)]
public sealed class CrowdedNames : Component
{
    /// <summary>The room that a name needs around it before it comes back, in canvas units.</summary>
    private const float Room = 5;

    /// <summary>The share of a name that appears or disappears in a second.</summary>
    private const float Speed = 5;

    /// <summary>
    /// Canvas units that the viewer's own name may move. Farther down it would be the name of whoever stands there; the ring
    /// still shows where the viewer's player is.
    /// </summary>
    private const float FarthestDrop = 40;

    /// <summary>Canvas units that the viewer's own name moves in a second.</summary>
    private const float DropSpeed = 500;

    /// <summary>Frames from one look at the crowd to the next. It is as much work as a tenth of a match's frame.</summary>
    private const int Pause = 6;

    private readonly List<Spot> _spots = [];
    private readonly List<(Place Name, bool IsShown, float Drop)> _names = [];
    private Canvas _canvas = null!;
    private int _frame;

    private readonly record struct Spot(Character Player, Place Name, Box Body, Box Text);

    protected override void OnStart() => _canvas = Canvas.Of(Object)!;

    protected override void OnLateFrame()
    {
        if (_frame++ % Pause == 0 && Camera.Main is { } camera)
        {
            Look(camera);
        }

        float step = Speed * Time.Delta;
        float fall = DropSpeed * Time.Delta;
        foreach ((Place name, bool isShown, float drop) in _names)
        {
            name.Opacity = Math.Clamp(name.Opacity + (isShown ? step : -step), 0, 1);
            name.Shift = new Vector2(0, name.Shift.Y + Math.Clamp(drop - name.Shift.Y, -fall, fall));
        }
    }

    private void Look(Camera camera)
    {
        _spots.Clear();
        _names.Clear();
        foreach (Character player in Character.GetAll())
        {
            if (player.ui.OrNull()?.nametag.OrNull()?.Get<Place>() is { } name)
            {
                _spots.Add(Find(player, name, camera));
            }
        }

        Vector2 ball = Ball.Instance is { IsDestroyed: false } thrown
            ? _canvas.ToCanvas(thrown.SeenPosition, camera)
            : default;
        for (int i = 0; i < _spots.Count; i++)
        {
            if (Viewer.Watches(_spots[i].Player))
            {
                float drop = FindDrop(_spots[i], ball);
                bool isShown = _spots[i].Player.isDrawn && drop <= FarthestDrop;
                _names.Add((_spots[i].Name, isShown, MathF.Min(drop, FarthestDrop)));
                _spots[i] = _spots[i] with { Text = isShown ? _spots[i].Text.Move(0, drop) : default };
            }
        }

        foreach (Spot spot in _spots)
        {
            if (!Viewer.Watches(spot.Player))
            {
                _names.Add((spot.Name, IsFree(spot, spot.Name.Opacity > 0.5f ? 0 : Room, ball), 0));
            }
        }
    }

    /// <summary>Of two names that meet, the viewer's own stays, or else the one in front.</summary>
    private static bool Yields(Spot other, bool isBefore) => Viewer.Watches(other.Player) || isBefore;

    private Spot Find(Character player, Place name, Camera camera)
    {
        Vector2 feet = _canvas.ToCanvas(player.position, camera);
        Box line = player.ui!.nametag!.nameText.Object.Parent!.Get<Place>()!.Box;
        return new Spot(
            player,
            name,
            player.BoxOn(_canvas, camera),
            line.Move(feet.X, feet.Y));
    }

    /// <summary>How far down the viewer's own name has to go to be read.</summary>
    private float FindDrop(Spot own, Vector2 ball)
    {
        float drop = 0;
        for (int round = 0; round < _spots.Count; round++)
        {
            Box text = own.Text.Move(0, drop);
            if (text.Holds(ball) && Ball.Current.owner != own.Player)
            {
                drop = ball.Y + Room - own.Text.Y;
            }

            foreach (Spot other in _spots)
            {
                if (other.Body.Bottom > own.Body.Bottom && other.Player.isDrawn && text.Meets(other.Body))
                {
                    drop = MathF.Max(drop, other.Body.Bottom - own.Text.Y);
                }
            }
        }

        return drop;
    }

    private bool IsFree(Spot spot, float room, Vector2 ball)
    {
        Box needed = spot.Text.Inset(-room, -room);
        if (!spot.Player.isDrawn || (needed.Holds(ball) && Ball.Current.owner != spot.Player))
        {
            return false;
        }

        foreach (Spot other in _spots)
        {
            bool isBefore = other.Body.Bottom > spot.Body.Bottom;
            if (other.Player != spot.Player && other.Player.isDrawn
                && ((isBefore && needed.Meets(other.Body)) || (Yields(other, isBefore) && needed.Meets(other.Text))))
            {
                return false;
            }
        }

        return true;
    }
}
