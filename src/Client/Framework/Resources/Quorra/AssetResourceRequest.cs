using System.Collections;

namespace Quorra;

/// <summary>Assets on their way. Asking <see cref="isDone"/> is what moves it on.</summary>
/// <typeparam name="T">What comes in the end.</typeparam>
public sealed class AssetResourceRequest<T>(IEnumerator enumerator)
    where T : class
{
    private T? _data;
    private float _progress;

    /// <summary>Whether all has ended; true on the first question after the one that brought the data.</summary>
    public bool isDone
    {
        get
        {
            if (!enumerator.MoveNext())
            {
                return true;
            }

            if (enumerator.Current is float progress)
            {
                _progress = progress;
            }
            else
            {
                _data = (T?)enumerator.Current;
            }

            return false;
        }
    }

    /// <summary>How far it is, from 0 to 1.</summary>
    public float progress => _progress;

    /// <summary>What came; none before, and when there is no such bundle.</summary>
    public T? data => _data;
}
