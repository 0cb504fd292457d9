using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Lets a player's name be read only where it lies on the floor. In a crowd it would cover whoever stands before him,
/// the ball or another name, and be taken for theirs.
/// </summary>
[StepOrder(MatchStep.Interface)]
public sealed class CrowdedNames : Component
{
    private const float Height = 2;

    /// <summary>Half a player's width as a share of his height.</summary>
    private const float HalfWidth = 0.17f;

    /// <summary>The room that a name needs around it before it comes back, in canvas units.</summary>
    private const float Room = 5;

    /// <summary>The share of a name that appears or disappears in a second.</summary>
    private const float Speed = 5;

    /// <summary>Frames from one look at the crowd to the next. It is as much work as a tenth of a match's frame.</summary>
    private const int Pause = 6;

    private readonly List<Spot> _spots = [];
    private readonly List<(Place Name, bool IsShown)> _names = [];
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
        foreach ((Place name, bool isShown) in _names)
        {
            name.Opacity = Math.Clamp(name.Opacity + (isShown ? step : -step), 0, 1);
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
        foreach (Spot spot in _spots)
        {
            _names.Add((spot.Name, IsFree(spot, spot.Name.Opacity > 0.5f ? 0 : Room, ball)));
        }
    }

    private static bool Meet(Box one, Box other)
        => one.X < other.Right && other.X < one.Right && one.Y < other.Bottom && other.Y < one.Bottom;

    /// <summary>Of two names that meet, the viewer's own stays, or else the one in front.</summary>
    private static bool Yields(Spot spot, Spot other, bool isBefore)
        => Viewer.Watches(other.Player) || (isBefore && !Viewer.Watches(spot.Player));

    private Spot Find(Character player, Place name, Camera camera)
    {
        Vector2 feet = _canvas.ToCanvas(player.position, camera);
        float height = feet.Y - _canvas.ToCanvas(player.position + new Vector3(0, Height, 0), camera).Y;
        float half = height * HalfWidth;
        Box line = player.ui!.nametag!.nameText.Object.Parent!.Get<Place>()!.Box;
        return new Spot(
            player,
            name,
            new Box(feet.X - half, feet.Y - height, 2 * half, height),
            line.Move(feet.X, feet.Y));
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
                && ((isBefore && Meet(needed, other.Body)) || (Yields(spot, other, isBefore) && Meet(needed, other.Text))))
            {
                return false;
            }
        }

        return true;
    }
}
