using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Pulls the net and makes the sounds that the post's clips ask for.</summary>
public sealed class StandAnimEventHandler : Component
{
    public NetCloth? basketballNet;

    private readonly Wait waitFS01 = Wait.Seconds(0.1);
    private readonly Wait waitFS02 = Wait.Seconds(0.2);

    public void OnStandAnimEvent(string name)
    {
        if (name == "end")
        {
            StopRoutines();
            Run(StrechingNetEnd());
        }
    }

    public void OnStandAnimSound([Names(NameKind.Effect)] string name)
    {
        if (name.Length > 0)
        {
            SoundManager.Instance?.PlaySFX(name);
        }
    }

    /// <summary>The ring has let go of the dunker: the net is drawn down, harder and harder, and released.</summary>
    public IEnumerator StrechingNetEnd()
    {
        yield return null;
        Pull(10);
        yield return waitFS01;
        Pull(20);
        yield return waitFS02;
        Pull(50);
        yield return waitFS01;
        Pull(0);
        yield return null;
    }

    private void Pull(float down)
    {
        if (basketballNet != null)
        {
            basketballNet.externalAcceleration = new Vector3(0, -down, 0);
        }
    }
}
