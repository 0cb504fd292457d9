namespace Zanra.Serving;

/// <summary>The match server's open port.</summary>
internal interface IListener : IDisposable
{
    int Port { get; }

    /// <summary>Moves what waits on all its links, in both directions.</summary>
    void Service();

    /// <summary>The link of a client who has just come, or none.</summary>
    ILink? Accept();
}
