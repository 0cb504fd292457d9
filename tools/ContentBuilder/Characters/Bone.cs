namespace Sideline.ContentBuilder;

/// <summary>Parents come before children; right arm and leg follow the left ones in the same order.</summary>
internal enum Bone
{
    Hips, Spine, Chest, Neck, Head,
    LeftClavicle, LeftUpperArm, LeftForearm, LeftHand, LeftFingers,
    RightClavicle, RightUpperArm, RightForearm, RightHand, RightFingers,
    LeftThigh, LeftShin, LeftFoot, LeftToes,
    RightThigh, RightShin, RightFoot, RightToes,
    Count,
}

internal static class Bones
{
    public const int ArmSize = Bone.RightClavicle - Bone.LeftClavicle;
    public const int LegSize = Bone.RightThigh - Bone.LeftThigh;

    public static bool IsLeg(this Bone bone) => bone >= Bone.LeftThigh;
}
