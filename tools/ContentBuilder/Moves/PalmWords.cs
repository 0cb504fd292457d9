using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Words for how a hand is held: the direction the palm faces and the direction the fingers point, for the
/// right hand in move coordinates. The left hand uses the mirror image.
/// </summary>
internal static class PalmWords
{
    private static readonly Dictionary<string, (Vector3 Palm, Vector3 Fingers)> s_words = new()
    {
        ["down"] = (new(0, -1, 0.1f), new(-0.1f, -0.15f, 1)),
        ["up"] = (new(0, 1, 0.2f), new(0, 0.1f, 1)),
        ["in"] = (new(-1, 0, 0.1f), new(0, -0.7f, 0.7f)),
        ["rest"] = (new(-1, 0, -0.2f), new(0, -1, 0.25f)),
        ["fwd"] = (new(-0.1f, -0.1f, 1), new(0.1f, 1, 0.1f)),
        ["flick"] = (new(0, -0.8f, -0.35f), new(-0.1f, -0.55f, 0.85f)),
        ["fist"] = (new(-1, -0.1f, 0), new(0, 0.3f, 1)),
        ["guard"] = (new(-0.3f, -0.35f, 1), new(0.5f, 0.8f, 0.3f)),
        ["push"] = (new(0.55f, -0.45f, 0.5f), new(0.1f, 0.35f, 1)),
        ["head"] = (new(-0.7f, -0.7f, 0.1f), new(-0.5f, 0.5f, -0.4f)),
        ["back"] = (new(-0.2f, -0.2f, -1), new(0.6f, -0.6f, -0.1f)),
        ["face"] = (new(-0.1f, 0.1f, -1), new(-0.3f, 1, 0.1f)),
        ["lay"] = (new(0, 0.75f, -0.5f), new(0, 0.75f, 0.6f)),
        ["edge"] = (new(-1, 0, 0.1f), new(-0.05f, 1, 0.1f)),
    };

    public static string All => string.Join(' ', s_words.Keys);

    public static bool TryFind(string word, bool leftHand, out Vector3 palm, out Vector3 fingers)
    {
        bool found = s_words.TryGetValue(word, out (Vector3 Palm, Vector3 Fingers) directions);
        (palm, fingers) = directions;
        if (leftHand)
        {
            palm.X = -palm.X;
            fingers.X = -fingers.X;
        }

        return found;
    }
}
