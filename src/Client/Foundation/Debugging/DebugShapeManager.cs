using Sideline;

/// <summary>Keeps the shapes that show places and ranges, by id, until their scene ends.</summary>
public sealed class DebugShapeManager : Component
{
    private static DebugShapeManager? instance;

    private readonly Dictionary<string, DebugShape> shapes = [];

    /// <summary>The living manager, created when there is none.</summary>
    public static DebugShapeManager Instance
    {
        get
        {
            if (instance == null)
            {
                instance = Scene.Find<DebugShapeManager>()
                    ?? new SceneObject(nameof(DebugShapeManager)).Add<DebugShapeManager>();
            }

            return instance;
        }
    }

    /// <summary>The shape of an id; a new one of this kind when there is none. An id keeps its first kind.</summary>
    public DebugShape GetOrCreate(string id, PrimitiveType shapeType)
    {
        if (!shapes.TryGetValue(id, out DebugShape? shape))
        {
            shape = DebugShape.Create(shapeType);
            shape.Object.Name = id;
            shape.Object.MoveUnder(Object, keepPlace: true);
            shapes.Add(id, shape);
        }

        return shape;
    }
}
