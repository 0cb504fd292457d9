/*
 * Turns a tree of objects into rectangles, from the top down: each object gets a room from its
 * parent, settles its size and corner in it, stores the result in its Place and passes what is
 * left inside its padding to its children. Canvas.LayOut starts this with the whole canvas as the
 * room for each child. Rows, columns and grids place their children themselves, while other
 * parents offer each child the same room. Sizes are asked for from below during the descent, so a
 * parent that hugs its children measures them before any is placed. Measuring writes nothing; only
 * Put stores boxes.
 */
using System.Numerics;

namespace Sideline;

/// <summary>Works out where the objects of a canvas are.</summary>
internal static class CanvasLayout
{
    /// <summary>
    /// Skips an inactive object or a Sign with all below it, so their boxes keep their old values.
    /// An object without a Place fills the room.
    /// </summary>
    public static void Arrange(SceneObject thing, Box room)
    {
        if (thing.ActiveInScene && thing.Get<Sign>() is null)
        {
            Put(thing, thing.Get<Place>() is { } place ? BoxIn(place, room, SizeIn(place, room)) : room);
        }
    }

    /// <summary>The room that an object's own widgets need at a width; 0 for whatever there is.</summary>
    public static Vector2 ContentOf(SceneObject thing, float width)
    {
        Vector2 needed = Vector2.Zero;
        foreach (Component component in thing.Components)
        {
            if (component is Widget widget)
            {
                // Takes the larger width and height separately, so the two may come from different
                // widgets.
                needed = Vector2.Max(needed, widget.ContentSize(width));
            }
        }

        return needed;
    }

    /// <summary>A rectangle moved by an object's local position, whose y runs upward.</summary>
    public static Box Shifted(Box box, SceneObject thing)
    {
        Vector3 shift = thing.Transform.OnCanvas;
        return box.Move(shift.X, -shift.Y);
    }

    /// <summary>
    /// The local shift moves the object and all below it, but not its neighbours in a flow, because
    /// those are spaced by the box before the shift.
    /// </summary>
    private static void Put(SceneObject thing, Box laidOut)
    {
        Box inside = Shifted(laidOut, thing);
        Place? place = thing.Get<Place>();
        if (place is not null)
        {
            // The stored box includes the padding; only the children's room is reduced by it.
            place.Box = inside;
            inside = inside.Inset(place.Pad, place.Pad);
        }

        if (place is null || place.Flow == Flow.None)
        {
            // A canvas inside another covers the screen wherever its parent has been moved.
            inside = thing.Get<Canvas>()?.Box ?? inside;
            foreach (SceneObject child in thing.Children)
            {
                Arrange(child, inside);
            }
        }
        else if (place.Flow == Flow.Grid)
        {
            RunGrid(place, inside, puts: true);
        }
        else
        {
            RunLine(place, inside);
        }
    }

    private static Box BoxIn(Place place, Box room, Vector2 size)
    {
        // Without a pivot of its own, the object hangs by the same side it is measured from. At
        // the right of a room 200 wide, with X 10 and width 50, the spot is 190 and the left side
        // 140.
        Anchor pivot = place.Pivot ?? place.At;
        return new Box(
            Anchor.Spot(place.At.Across, room.X, room.W, place.X.Of(room.W)) - (size.X * (pivot.Across + 1) / 2),
            Anchor.Spot(place.At.Down, room.Y, room.H, place.Y.Of(room.H)) - (size.Y * (pivot.Down + 1) / 2),
            size.X,
            size.Y);
    }

    private static Vector2 SizeIn(Place place, Box room)
    {
        float width = place.Width?.Of(room.W) ?? WidthNeeded(place, room);
        // The width must be final before the height is asked for, since content may need more
        // height in a narrower space.
        width = place.MinWidth > 0 ? MathF.Max(width, place.MinWidth) : width;
        return new Vector2(width, place.Height?.Of(room.H) ?? HeightNeeded(place, room with { W = width }));
    }

    private static float WidthNeeded(Place place, Box room)
    {
        if (place is { Hugs: true, Flow: Flow.Row })
        {
            // The children are measured inside the padding, which is then added back on both
            // sides.
            return LineOf(place, room.Inset(place.Pad, place.Pad)).Length + (2 * place.Pad);
        }

        float content = ContentOf(place.Object, room.W).X;
        return content > 0 ? content : room.W;
    }

    private static float HeightNeeded(Place place, Box room)
    {
        if (place is { Hugs: true, Flow: Flow.Column or Flow.Grid })
        {
            Box inside = room.Inset(place.Pad, place.Pad);
            return (2 * place.Pad)
                + (place.Flow == Flow.Grid ? RunGrid(place, inside, puts: false) : LineOf(place, inside).Length);
        }

        float content = ContentOf(place.Object, room.W).Y;
        return content > 0 ? content : room.H;
    }

    /// <summary>
    /// The place of a child that takes part in a flow. What has none, or floats, lies over the whole parent.
    /// </summary>
    private static Place? Flowing(SceneObject child)
        => child.ActiveInScene && child.Get<Place>() is { Floats: false } place ? place : null;

    /// <summary>How long a row or column is before anything grows, and how many shares want the rest.</summary>
    private static (float Length, float Shares) LineOf(Place line, Box inside)
    {
        // Starts one gap short because each child adds a gap after itself. With gap 8, children of
        // 40 and 60 give -8 + 48 + 68 = 108; without children the negative result becomes 0.
        float length = -line.Gap;
        float shares = 0;
        foreach (SceneObject child in line.Object.Children)
        {
            if (Flowing(child) is { } place)
            {
                length += Lead(line, place, inside) + OwnLength(line, place, inside) + line.Gap;
                shares += place.Grow;
            }
        }

        return (MathF.Max(length, 0), shares);
    }

    /// <summary>
    /// In a flow, a child's offset along the line is extra space before it, not a distance from a
    /// side.
    /// </summary>
    private static float Lead(Place line, Place child, Box inside)
        => line.Flow == Flow.Row ? child.X.Of(inside.W) : child.Y.Of(inside.H);

    /// <summary>What grows begins from the length that it was given, or from nothing.</summary>
    private static float OwnLength(Place line, Place child, Box inside)
    {
        bool isRow = line.Flow == Flow.Row;
        if (child.Grow > 0 && (isRow ? child.Width : child.Height) is null)
        {
            return 0;
        }

        Vector2 size = SizeIn(child, inside);
        return isRow ? size.X : size.Y;
    }

    private static void RunLine(Place line, Box inside)
    {
        bool isRow = line.Flow == Flow.Row;
        (float length, float shares) = LineOf(line, inside);
        float free = MathF.Max((isRow ? inside.W : inside.H) - length, 0);
        // A Pack of 0 leaves the free length after the line, 1 splits it evenly and 2 puts it all
        // in front. Growing children use it up, so the line then begins at the start.
        float at = (isRow ? inside.X : inside.Y) + (shares > 0 ? 0 : free * (int)line.Pack / 2);
        foreach (SceneObject child in line.Object.Children)
        {
            if (Flowing(child) is not { } place)
            {
                // The negative inset undoes the padding, so the child gets the parent's whole box.
                // It takes no length or gap.
                Arrange(child, inside.Inset(-line.Pad, -line.Pad));
                continue;
            }

            at += Lead(line, place, inside);
            // With 100 free and Grow values of 1 and 3, the children gain 25 and 75.
            float taken = OwnLength(line, place, inside) + (shares > 0 ? free * place.Grow / shares : 0);
            // A row child's height is worked out from the width it really gets, which growing may
            // have changed.
            Vector2 size = isRow
                ? new Vector2(taken, place.Height?.Of(inside.H) ?? HeightNeeded(place, inside with { W = taken }))
                : SizeIn(place, inside) with { Y = taken };
            Box box = BoxIn(place, inside, size);
            // BoxIn decides only the position across the line; along it, the running position
            // replaces its answer.
            Put(child, isRow ? box with { X = at } : box with { Y = at });
            at += taken + line.Gap;
        }
    }

    /// <summary>Answers how high the rows are together.</summary>
    private static float RunGrid(Place grid, Box inside, bool puts)
    {
        // Three columns with gap 10 in a width of 320 are (320 - 20) / 3 = 100 wide.
        float column = (inside.W - (grid.Gap * (grid.Columns - 1))) / grid.Columns;
        float top = inside.Y;
        float bottom = inside.Y;
        int index = 0;
        foreach (SceneObject child in grid.Object.Children)
        {
            if (Flowing(child) is not { } place)
            {
                if (puts)
                {
                    Arrange(child, inside.Inset(-grid.Pad, -grid.Pad));
                }

                continue;
            }

            // A new row starts below the lowest child so far, so the tallest child sets the row's
            // height. This must come before the index is advanced in the next step.
            top = index > 0 && index % grid.Columns == 0 ? bottom + grid.Gap : top;
            Box cell = new(inside.X + (index++ % grid.Columns * (column + grid.Gap)), top, column, inside.H);
            Box box = BoxIn(place, cell, SizeIn(place, cell));
            bottom = MathF.Max(bottom, box.Bottom);
            if (puts)
            {
                Put(child, box);
            }
        }

        return bottom - inside.Y;
    }
}
