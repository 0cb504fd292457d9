namespace Zanra;

/// <content>The grid of arcs round the rim by which shots are filed.</content>
public sealed partial class Stage
{
    /// <summary>How far the sectors of the groups A to G open, in degrees.</summary>
    public static readonly float[] GroupAngles = [90, 105, 155, 205, 255, 270, 360];

    /// <summary>Columns of the grid; the column is the radius in metres.</summary>
    public const int MAX_INDEX = 15;

    public float[] angle = [.. GroupAngles];

    /// <summary>The cells by <see cref="Group"/> and column.</summary>
    public GroupStruct[,] groupItems = CreateGroupItems(GroupAngles);

    public enum Group
    {
        EMPTY = 0,
        A = 1,
        B = 2,
        C = 3,
        D = 4,
        E = 5,
        F = 6,
        G = 7,
    }

    /// <summary>A cell of the grid, or a flight's place in one.</summary>
    public struct GroupStruct
    {
        public Group group;
        public int index;

        /// <summary>How often a flight is drawn there, against the others.</summary>
        public float percent;

        public float angle;
        public float radius;
    }

    /// <summary>The whole grid. No flight is filed in the row of <see cref="Group.EMPTY"/>.</summary>
    public static GroupStruct[,] CreateGroupItems(params ReadOnlySpan<float> angles)
    {
        GroupStruct[,] cells = new GroupStruct[angles.Length + 1, MAX_INDEX];
        for (int row = 1; row <= angles.Length; row++)
        {
            for (int column = 0; column < MAX_INDEX; column++)
            {
                cells[row, column] = new GroupStruct
                {
                    group = (Group)row,
                    index = column,
                    angle = angles[row - 1],
                    radius = column,
                };
            }
        }

        return cells;
    }
}
