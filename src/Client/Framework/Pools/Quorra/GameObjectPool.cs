using Sideline;

namespace Quorra;

/// <summary>A fixed number of copies of one template, handed out awake and taken back asleep.</summary>
public sealed class GameObjectPool
{
    public readonly string poolName;
    public readonly int poolSize;
    public readonly int maxSize;

    private readonly Template poolObjectPrefab;
    private readonly SceneObject poolRoot;
    private readonly Stack<SceneObject> availableObjStack = new();
    private readonly List<SceneObject> releaseObjList = [];

    /// <summary>Makes all copies.</summary>
    public GameObjectPool(string poolName, Template poolObjectPrefab, int initCount, int maxSize, SceneObject pool)
    {
        this.poolName = poolName;
        this.poolObjectPrefab = poolObjectPrefab;
        this.maxSize = maxSize;
        poolSize = initCount;
        poolRoot = pool;
        for (int i = 0; i < initCount; i++)
        {
            AddObjectToPool(this.poolObjectPrefab.Copy());
            count++;
        }
    }

    /// <summary>How many copies it has made.</summary>
    public int count { get; private set; }

    /// <summary>An idle copy, awake; none when all are in use.</summary>
    public SceneObject? NextAvailableObject()
    {
        if (!availableObjStack.TryPop(out SceneObject? next))
        {
            Log.Warning("No Object Available & Can't Grow pool" + poolName);
            return null;
        }

        releaseObjList.Add(next);
        next.Active = true;
        return next;
    }

    /// <summary>Takes a copy back; one of another pool is refused.</summary>
    public void ReturnGameObjectToPool(string pool, SceneObject po)
    {
        if (!poolName.Equals(pool, StringComparison.Ordinal))
        {
            Log.Info("Trying to add object to incorect pool " + pool);
            return;
        }

        AddObjectToPool(po);
        releaseObjList.Remove(po);
    }

    /// <summary>The copy that has been in use the longest, or none.</summary>
    public SceneObject? GetReleaseObj() => releaseObjList.FirstOrDefault();

    /// <summary>Destroys the idle copies and forgets those in use.</summary>
    public void Clear()
    {
        while (availableObjStack.TryPop(out SceneObject? idle))
        {
            idle.OrNull()?.DestroyNow();
        }

        releaseObjList.Clear();
    }

    private void AddObjectToPool(SceneObject obj)
    {
        obj.Active = false;
        availableObjStack.Push(obj);
        obj.MoveUnder(poolRoot, keepPlace: true);
    }
}
