using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Has the player whom it sits on box out on his way to a point. Nobody else may steer him meanwhile.</summary>
public sealed class AITestBoxout : Component
{
    private const double SecondsBetweenLooks = 0.3;
    private const float ArrivalGap = 0.1f;

    public Vector3 target = new(0, 0, 10);

    private Character character = null!;

    protected override void OnCreated() => character = Get<Character>()!;

    protected override void OnStart() => Run(BoxOut());

    private IEnumerator BoxOut()
    {
        Wait pause = Wait.Seconds(SecondsBetweenLooks);
        character.input.triangle = true;
        while (true)
        {
            Vector3 way = (target - character.position).YZero();
            character.input.move = way.Length() > ArrivalGap ? way : Vector3.Zero;
            yield return pause;
        }
    }
}
