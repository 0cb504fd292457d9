using System.Numerics;
using Zanra;

namespace Sideline.ContentBuilder.Flights;

/// <summary>
/// Where the next miss should come down, so that rebounds spread like real ones: far for long shots, and more often
/// than not beyond the ring. The longer the search, the less is asked.
/// </summary>
internal readonly record struct Fall(float Carry, bool Beyond)
{
    private const float BeyondShare = 0.62f;

    public static Fall Draw(Sector sector, Chance chance)
        => new(chance.Range(0.25f, 1) * (0.8f + (0.58f * MathF.Min(sector.RadiusMax, 9))),
            chance.NextUnit() < BeyondShare);

    public bool Suits(Look look, Vector3 toward, float patience)
        => look.Carry >= Carry * (1 - patience)
            && (!Beyond || patience > 0.25f || Vector3.Dot(look.Landing - Basket.Rim, toward) > 0);
}
