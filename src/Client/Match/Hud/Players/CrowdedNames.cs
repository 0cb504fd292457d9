using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Lets a player's name be read only where it lies on the floor. In a crowd it would cover whoever stands before him,
/// the ball or another name, and be taken for theirs. The viewer's own name moves below what covers it, or beside that,
/// as long as it stays near his feet.
/// </summary>
[StepOrder(MatchStep.Interface)]
public sealed class CrowdedNames : Component
{
    /// <summary>The room that a name needs around it before it comes back, in canvas units.</summary>
    private const float Room = 5;

    /// <summary>The share of a name that appears or disappears in a second.</summary>
    private const float Speed = 5;

    /// <summary>Canvas units that the viewer's own name moves in a second.</summary>
    private const float MovingSpeed = 500;

    /// <summary>Frames from one look at the crowd to the next. It is as much work as a tenth of a match's frame.</summary>
    private const int Pause = 6;

    /// <summary>
    /// Where the viewer's own name may move, and how many canvas units. Farther off it would be the name of whoever stands
    /// there; the ring still shows where the viewer's player is.
    /// </summary>
    private static readonly (Vector2 Direction, float Farthest)[] s_ways =
        [(Vector2.UnitY, 40), (-Vector2.UnitX, 80), (Vector2.UnitX, 80)];

    private readonly List<Spot> _spots = [];
    private readonly List<(Character Player, Place Name, bool IsShown, Vector2 Shift)> _names = [];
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
        Vector2 way = new(MovingSpeed * Time.Delta);
        foreach ((Character player, Place name, bool isShown, Vector2 shift) in _names)
        {
            // Who is left out of a picture is gone at once, and so is his name.
            name.Opacity = player.isDrawn ? Math.Clamp(name.Opacity + (isShown ? step : -step), 0, 1) : 0;
            name.Shift += Vector2.Clamp(shift - name.Shift, -way, way);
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
                Spot own = _spots[i];
                Vector2? way = own.Player.isDrawn ? FindWay(own, ball) : null;
                _names.Add((own.Player, own.Name, way is not null, way ?? own.Name.Shift));
                _spots[i] = own with { Text = way is { } shift ? own.Text.Move(shift.X, shift.Y) : default };
            }
        }

        foreach (Spot spot in _spots)
        {
            if (!Viewer.Watches(spot.Player))
            {
                _names.Add((spot.Player, spot.Name, IsFree(spot, spot.Name.Opacity > 0.5f ? 0 : Room, ball), default));
            }
        }
    }

    /// <summary>Of two names that meet, the viewer's own stays, or else the one in front.</summary>
    private static bool Yields(Spot other, bool isBefore) => Viewer.Watches(other.Player) || isBefore;

    private Spot Find(Character player, Place name, Camera camera)
    {
        player.ui!.Get<Sign>()!.LayOut();
        Vector2 feet = _canvas.ToCanvas(player.position, camera);
        Box line = player.ui.nametag!.nameText.Object.Parent!.Get<Place>()!.Box;
        return new Spot(
            player,
            name,
            player.BoxOn(_canvas, camera),
            line.Move(feet.X, feet.Y));
    }

    /// <summary>Where the viewer's own name has to go to be read, if that is near enough.</summary>
    private Vector2? FindWay(Spot own, Vector2 ball)
    {
        Vector2? best = null;
        float least = float.MaxValue;
        foreach ((Vector2 direction, float farthest) in s_ways)
        {
            Vector2 way = direction * FindWay(own, ball, direction);

            // A name that changes sides at every step could not be read either.
            float cost = way.Length() + (Vector2.Distance(way, own.Name.Shift) / 2);
            if (way.Length() <= farthest && cost < least)
            {
                (best, least) = (way, cost);
            }
        }

        return best;
    }

    /// <summary>How far the viewer's own name has to go in one direction.</summary>
    private float FindWay(Spot own, Vector2 ball, Vector2 direction)
    {
        float way = 0;
        for (int round = 0; round < _spots.Count; round++)
        {
            Vector2 shift = direction * way;
            Box text = own.Text.Move(shift.X, shift.Y);
            if (text.Holds(ball) && Ball.Current.owner != own.Player)
            {
                Pass(new Box(ball.X, ball.Y, 0, 0).Inset(-Room, -Room));
            }

            foreach (Spot other in _spots)
            {
                if (other.Body.Bottom > own.Body.Bottom && other.Player.isDrawn && text.Meets(other.Body))
                {
                    Pass(other.Body);
                }
            }
        }

        return way;

        void Pass(Box cover) => way = MathF.Max(
            way,
            direction.Y > 0 ? cover.Bottom - own.Text.Y
                : direction.X > 0 ? cover.Right - own.Text.X
                : own.Text.Right - cover.X);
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
