using System.Numerics;
using Sideline;

/// <summary>Turns its object a little further by chance, each time it is switched on.</summary>
public sealed class FxStartRandomRotation : Component
{
    public bool isLocal = true;

    /// <summary>The most degrees either way about each axis.</summary>
    public Vector3 randomEulerVar;

    protected override void OnEnabled()
    {
        Vector3 added = randomEulerVar * new Vector3(Draw(), Draw(), Draw());
        if (isLocal)
        {
            Transform.LocalAngles += added;
        }
        else
        {
            Transform.Rotation = Angles.ToRotation(Angles.Of(Transform.Rotation) + added);
        }
    }

    private static float Draw() => Chance.Show.Range(-1f, 1f);
}
