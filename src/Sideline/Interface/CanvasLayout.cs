using System.Numerics;

namespace Sideline;

/// <summary>Works out where the objects of a canvas are.</summary>
internal static class CanvasLayout
{
    public static void Arrange(SceneObject thing, Box room)
    {
        if (!thing.ActiveInScene)
        {
            return;
        }

        Place? place = thing.Get<Place>();
        Box box = place is null ? room : BoxIn(thing, place, room);
        if (place is null)
        {
            ArrangeChildren(thing, box);
            return;
        }

        place.Box = box;
        Box inside = box.Inset(place.Pad, place.Pad);
        if (place.Flow == Flow.None)
        {
            ArrangeChildren(thing, inside);
        }
        else
        {
            Run(thing, place, inside);
        }
    }

    private static void ArrangeChildren(SceneObject thing, Box room)
    {
        foreach (SceneObject child in thing.Children)
        {
            Arrange(child, room);
        }
    }

    private static Box BoxIn(SceneObject thing, Place place, Box room)
    {
        Vector2 content = place is { Width: not null, Height: not null } ? default : ContentOf(thing);
        float width = place.Width?.Of(room.W) ?? (content.X > 0 ? content.X : room.W);
        float height = place.Height?.Of(room.H) ?? (content.Y > 0 ? content.Y : room.H);
        return new Box(
            Anchor.Begin(place.At.Across, room.X, room.W, width, place.X.Of(room.W)),
            Anchor.Begin(place.At.Down, room.Y, room.H, height, place.Y.Of(room.H)),
            width,
            height);
    }

    private static Vector2 ContentOf(SceneObject thing)
    {
        Vector2 needed = Vector2.Zero;
        foreach (Component component in thing.Components)
        {
            if (component is Widget widget)
            {
                needed = Vector2.Max(needed, widget.ContentSize);
            }
        }

        return needed;
    }

    private static void Run(SceneObject thing, Place place, Box inside)
    {
        float x = inside.X;
        float y = inside.Y;
        int index = 0;
        float column = (inside.W - (place.Gap * (place.Columns - 1))) / place.Columns;
        foreach (SceneObject child in thing.Children)
        {
            if (!child.ActiveInScene)
            {
                continue;
            }

            Arrange(child, new Box(x, y, place.Flow == Flow.Grid ? column : inside.W, inside.H));
            Box taken = child.Get<Place>()?.Box ?? inside;
            index++;
            if (place.Flow == Flow.Row)
            {
                x = taken.Right + place.Gap;
            }
            else if (place.Flow == Flow.Column || index % place.Columns == 0)
            {
                (x, y) = (inside.X, taken.Bottom + place.Gap);
            }
            else
            {
                x += column + place.Gap;
            }
        }
    }
}
