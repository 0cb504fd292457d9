using System.Numerics;
using Sideline;

/// <summary>
/// Keeps copies of templates for another use. An object's name says which stack it belongs to; idle objects stay
/// active, far out of sight.
/// </summary>
public sealed class ObjectPool : SingletonMono<ObjectPool>
{
    private readonly Dictionary<string, Stack<SceneObject>> objectPoolDict = new(StringComparer.Ordinal);

    /// <summary>Fills a template's stack up to a size.</summary>
    public void Init(Template? template, int size)
    {
        if (template is null)
        {
            return;
        }

        Stack<SceneObject> idle = StackOf(template.Name);
        while (idle.Count < size)
        {
            idle.Push(CreateInNeed(template));
        }
    }

    /// <summary>Shows a copy of a template under an object, at its place and size.</summary>
    public SceneObject? Spawn(Template? template, SceneObject? root)
        => Spawn(template, root, Vector3.Zero, Vector3.One, Quaternion.Identity);

    /// <summary>
    /// Shows a copy of a template under an object. The position is that of shown things, whatever is asked for.
    /// </summary>
    public SceneObject? Spawn(Template? template, SceneObject? root, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        if (template is null)
        {
            return null;
        }

        SceneObject spawned = StackOf(template.Name).TryPop(out SceneObject? idle) ? idle : template.Copy();
        if (spawned == null)
        {
            Log.Error("The prefab you want is null !");
            return null;
        }

        spawned.MoveUnder(root, keepPlace: true);
        spawned.Transform.LocalPosition = pos;
        spawned.Transform.LocalRotation = rot;
        spawned.Transform.LocalScale = scale;
        Utile.SetActiveTrue(spawned);
        return spawned;
    }

    /// <summary>Takes an object back; one that no stack knows is destroyed.</summary>
    public void Recycle(SceneObject? obj)
    {
        if (obj == null)
        {
            return;
        }

        if (!objectPoolDict.TryGetValue(obj.Name, out Stack<SceneObject>? idle))
        {
            obj.Destroy();
            return;
        }

        idle.Push(obj);
        obj.MoveUnder(Object, keepPlace: true);
        obj.Transform.LocalScale = Vector3.One;
        Utile.SetActiveFalse(obj);
    }

    /// <summary>Destroys the idle copies of a template.</summary>
    public void DestroyPool(Template template) => DestroyPool(template.Name);

    /// <summary>Destroys the idle objects of a name.</summary>
    public void DestroyPool(string pName)
    {
        if (objectPoolDict.Remove(pName, out Stack<SceneObject>? idle))
        {
            foreach (SceneObject obj in idle.Reverse())
            {
                obj.OrNull()?.Destroy();
            }
        }
    }

    /// <summary>Destroys all idle objects.</summary>
    public void DestroyAll()
    {
        foreach (string name in objectPoolDict.Keys.ToArray())
        {
            DestroyPool(name);
        }
    }

    /// <summary>How many objects of a name are idle.</summary>
    public int AllObjectsCount(string? objName) => string.IsNullOrEmpty(objName)
        ? throw new ArgumentException("The object that was asked for is missing.", nameof(objName))
        : StackOf(objName).Count;

    /// <summary>How many more objects of a name are needed; below 0 when there are more than enough.</summary>
    public int NeedObjectsCount(string? objName, int need) => need - AllObjectsCount(objName);

    /// <inheritdoc/>
    protected override void OnDestroyed() => DestroyAll();

    private SceneObject CreateInNeed(Template template)
    {
        SceneObject made = template.Copy();
        Utile.SetActiveFalse(made);
        made.MoveUnder(Object, keepPlace: true);
        return made;
    }

    private Stack<SceneObject> StackOf(string name)
    {
        if (!objectPoolDict.TryGetValue(name, out Stack<SceneObject>? idle))
        {
            objectPoolDict.Add(name, idle = new Stack<SceneObject>());
        }

        return idle;
    }
}
