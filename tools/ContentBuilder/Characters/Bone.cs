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

    /// <summary>The left one of a pair of which the right one is given; a bone in the middle stays.</summary>
    public static Bone ToLeftSide(this Bone bone) => bone switch
    {
        >= Bone.RightThigh => bone - LegSize,
        >= Bone.RightClavicle and <= Bone.RightFingers => bone - ArmSize,
        _ => bone,
    };
}
