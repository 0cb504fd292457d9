using System.Numerics;
using Sideline;

/// <summary>
/// A part of the court as an asset of its own: a rectangle and sectors. The match takes its areas from the table.
/// </summary>
public class SkillArea : IAsset
{
    public AreaGroup areaGroup = new();

    public class AreaGroup
    {
        public Rect rect = new();
        public Circle[] circles = [];
    }

    public class Rect
    {
        public Vector2 position;
        public float minX;
        public float maxX;
        public float minY;
        public float maxY;
    }

    public class Circle
    {
        public Vector2 position;
        public float minAngle;
        public float maxAngle;
        public float minRadius;
        public float maxRadius;
    }
}
