using System.Numerics;
using Sideline;

namespace Quorra;

/// <summary>The client's pools by name: copies of templates, and plain objects.</summary>
public sealed class PoolManager : Manager
{
    private readonly Dictionary<string, GameObjectPool?> m_GameObjectsPools = new(StringComparer.Ordinal);
    private readonly Dictionary<string, object?> m_ObjectsPools = new(StringComparer.Ordinal);
    private SceneObject? m_PoolRootObject;

    /// <summary>A place for idle copies.</summary>
    public Transform PoolRootObject
    {
        get
        {
            if (m_PoolRootObject == null)
            {
                m_PoolRootObject = new SceneObject("ObjectPool", Object);
                m_PoolRootObject.Transform.LocalScale = Vector3.One;
                m_PoolRootObject.Transform.LocalPosition = Vector3.Zero;
            }

            return m_PoolRootObject.Transform;
        }
    }

    /// <summary>Makes a pool of copies, in place of an earlier one of the name.</summary>
    public GameObjectPool CreateGameObjectPool(
        string poolName, Template prefab, int initSize, int maxSize, SceneObject root)
    {
        GameObjectPool pool = new(poolName, prefab, initSize, maxSize, root);
        m_GameObjectsPools[poolName] = pool;
        return pool;
    }

    /// <summary>The pool of copies of a name, or none.</summary>
    public GameObjectPool? GetPool(string poolName) => m_GameObjectsPools.GetValueOrDefault(poolName);

    /// <summary>Forgets the pool of a name.</summary>
    public void SetPoolNull(string poolName)
    {
        if (m_GameObjectsPools.ContainsKey(poolName))
        {
            m_GameObjectsPools[poolName] = null;
        }
    }

    /// <summary>An idle copy of the pool of a name, or none.</summary>
    public SceneObject? Get(string poolName) => GetPool(poolName)?.NextAvailableObject();

    /// <summary>Takes a copy back.</summary>
    public void Release(string poolName, SceneObject go) => GetPool(poolName)?.ReturnGameObjectToPool(poolName, go);

    /// <summary>Takes back the copy that has been in use the longest.</summary>
    public void Release(string poolName)
    {
        if (GetPool(poolName) is { } pool && pool.GetReleaseObj() is { } oldest)
        {
            pool.ReturnGameObjectToPool(poolName, oldest);
        }
    }

    /// <summary>Destroys all idle copies and forgets their pools; plain objects stay.</summary>
    public void Clear()
    {
        foreach (GameObjectPool? pool in m_GameObjectsPools.Values)
        {
            pool?.Clear();
        }

        m_GameObjectsPools.Clear();
    }

    /// <summary>Makes a pool of plain objects under a key, in place of an earlier one.</summary>
    public NormalObjectPool<T> CreateNormalPool<T>(string key, Action<T>? actionOnGet, Action<T>? actionOnRelease)
        where T : class
    {
        NormalObjectPool<T> pool = new(actionOnGet, actionOnRelease);
        m_ObjectsPools[key] = pool;
        return pool;
    }

    /// <summary>Makes a pool of plain objects under the name of their type.</summary>
    public NormalObjectPool<T> CreateNormalPool<T>(Action<T>? actionOnGet, Action<T>? actionOnRelease)
        where T : class
        => CreateNormalPool(typeof(T).Name, actionOnGet, actionOnRelease);

    /// <summary>The pool of plain objects of a type; none, with a warning, when there is none.</summary>
    public NormalObjectPool<T>? GetPool<T>()
        where T : class
    {
        NormalObjectPool<T>? pool = GetPool<T>(typeof(T).Name);
        if (pool is null)
        {
            Log.Warning(typeof(T).Name + " not exist");
        }

        return pool;
    }

    /// <summary>The pool of plain objects under a key, or none.</summary>
    public NormalObjectPool<T>? GetPool<T>(string key)
        where T : class
        => m_ObjectsPools.GetValueOrDefault(key) as NormalObjectPool<T>;

    /// <summary>A plain object of the pool under a key, or under the name of its type.</summary>
    public T? Get<T>(string? key)
        where T : class
        => GetPool<T>(key ?? typeof(T).Name)?.Get();

    /// <summary>Takes a plain object back under a key.</summary>
    public void Release<T>(string key, T item)
        where T : class
        => GetPool<T>(key)?.Release(item);

    /// <summary>Takes a plain object back under the name of its type.</summary>
    public void Release<T>(T item)
        where T : class
        => Release(typeof(T).Name, item);

    /// <summary>Forgets the pool of plain objects under a key.</summary>
    public void SetPoolNull<T>(string key)
        where T : class
    {
        if (m_ObjectsPools.ContainsKey(key))
        {
            m_ObjectsPools[key] = null;
        }
    }
}
