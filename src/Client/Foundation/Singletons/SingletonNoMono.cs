/// <summary>A plain object of which there is one, created on first use by whichever thread comes first.</summary>
/// <typeparam name="T">The object's own class; its constructor may be private.</typeparam>
public abstract class SingletonNoMono<T>
    where T : class
{
    private static readonly Lock lock_ = new();
    private static T? instance_;

    /// <summary>The one instance.</summary>
    public static T instance
    {
        get
        {
            lock (lock_)
            {
                return instance_ ??= (T)Activator.CreateInstance(typeof(T), nonPublic: true)!;
            }
        }
    }

    /// <summary>
    /// Forgets the instance, so that the next access begins anew. An override drops its data and calls this.
    /// </summary>
    protected virtual void OnDestroy() => instance_ = null;
}
