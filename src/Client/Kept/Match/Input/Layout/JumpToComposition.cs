using System.Collections;
using Sideline;

/// <summary>For scripts: a second way from the lobby into a training with the first character.</summary>
public sealed class JumpToComposition : Component
{
    public IEnumerator OnSaveGameXml()
    {
        SinglePlay.StartFreeCourt();
        yield break;
    }
}
