namespace Zanra;

/// <summary>As <see cref="DirectDunk"/>, but only close to the rim and clear of the baseline.</summary>
public sealed class DirectNearDunk : DirectDunk
{
    public override ID charBehavID => ID.DirectNearDunk;

    public override bool CanBehaviour()
        => VectorEx.DistanceYZero(position, Define.BASELINE_ORIGIN) > Define.TOLLANDRILL_DISTANCE
            && distanceBetweenCharacterAndRim <= Define.DirectNearDunkDistance;
}
