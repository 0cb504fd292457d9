using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// The measures of the half court, in metres. The floor is y = 0, +z runs toward the baseline, x = 0 goes
/// through the rim.
/// </summary>
internal static class CourtPlan
{
    public const float RimHeight = 3.05f;
    public const float RimZ = 12.08f;
    public const float Baseline = 13.68f;
    public const float HalfWidth = 7.62f;
    public const float HalfwayLine = -0.65f;
    public const float ThreePointRadius = 7.24f;
    public const float ThreePointSide = 6.70f;
    public const float KeyHalfWidth = 2.44f;
    public const float FreeThrowLine = Baseline - 5.79f;
    public const float CircleRadius = 1.80f;

    public const float BoardZ = RimZ + 0.375f;
    public const float PoleZ = Baseline + 0.75f;

    public static readonly Vector3 Rim = new(0, RimHeight, RimZ);

    public const int BenchRows = 3;

    public static float BenchHeight(int row) => 0.46f + 0.42f * row;

    public static float BenchZ(int row) => 15.1f + 0.80f * row;
}
