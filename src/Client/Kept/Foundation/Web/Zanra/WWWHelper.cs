using System.Collections;
using Sideline;

namespace Zanra;

/// <summary>
/// Asks web servers and tells everyone who listens of each answer, with the number that the asker gave it.
/// </summary>
[Unpatchable]
public sealed class WWWHelper : Component
{
    private static WWWHelper? current;
    private static SceneObject? container;

    /// <summary>Takes an answer; it is gone once all listeners have returned.</summary>
    public delegate void HttpRequestDelegate(int id, WebRequest www);

    /// <summary>Called with each answer, good or not.</summary>
    public event HttpRequestDelegate? OnHttpRequest;

    /// <summary>The living instance; a new one when its scene has gone.</summary>
    public static WWWHelper Instance
    {
        get
        {
            if (current == null)
            {
                container = new SceneObject(nameof(WWWHelper));
                current = container.Add<WWWHelper>();
            }

            return current;
        }
    }

    /// <summary>Whether anyone listens.</summary>
    public bool HandlerExisted() => OnHttpRequest is not null;

    /// <summary>Asks for what lies at an address.</summary>
    public void get(int id, string url) => Run(WaitForRequest(id, WebRequest.Get(url)));

    /// <summary>Sends the fields of a form.</summary>
    public void post(int id, string url, Dictionary<string, string> data)
        => Run(WaitForRequest(id, WebRequest.Post(url, data)));

    private IEnumerator WaitForRequest(int id, WebRequest www)
    {
        using (www)
        {
            yield return www.Done;
            OnHttpRequest?.Invoke(id, www);
        }
    }
}
