namespace Sideline.ContentBuilder;

/// <summary>
/// The objects below a character's model that follow its bones, by the paths under which the game looks for them.
/// </summary>
internal static class BoneNames
{
    public const string Ball = "Ball_Point";

    public const string Root = "Bip01";

    private const string Pelvis = Root + "/Bip01 Pelvis";
    private const string Spine = Pelvis + "/Bip01 Spine";
    private const string Spine1 = Spine + "/Bip01 Spine1";
    private const string Neck = Spine1 + "/Bip01 Spine2/Bip01 Neck";

    private static readonly string[] s_arm = ["Clavicle", "UpperArm", "Forearm", "Hand", "Finger0"];
    private static readonly string[] s_leg = ["Thigh", "Calf", "Foot", "Toe0"];

    /// <summary>One path a bone.</summary>
    public static string[] Paths { get; } =
    [
        Root, Spine, Spine1, Neck, Neck + "/Bip01 Head",
        .. Chain(Neck, "L", s_arm), .. Chain(Neck, "R", s_arm),
        .. Chain(Pelvis, "L", s_leg), .. Chain(Pelvis, "R", s_leg),
    ];

    /// <summary>Every object of a model, also those that only lie between two bones.</summary>
    public static IEnumerable<string> AllObjects => [.. Paths, Neck + "/Bip01 Head/Bip01 HeadNub", Ball];

    private static IEnumerable<string> Chain(string from, string side, string[] names)
    {
        string path = from;
        foreach (string name in names)
        {
            path += $"/Bip01 {side} {name}";
            yield return path;
        }
    }
}
