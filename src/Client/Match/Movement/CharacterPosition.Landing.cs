using System.Numerics;

namespace Zanra;

/// <content>Coming down after a jump that was broken off.</content>
public sealed partial class CharacterPosition
{
    /// <summary>How fast the body comes down, in metres a second.</summary>
    private const float LandingSpeed = 3f;

    /// <summary>A smaller step down is not seen.</summary>
    private const float SmallStep = 0.03f;

    /// <summary>How far the body still is above its place.</summary>
    private float _bodyHeight;

    /// <summary>The player is on the floor at once; his body takes a moment longer.</summary>
    private void BreakOffJump(float height)
    {
        if (height > SmallStep)
        {
            _bodyHeight = height;
        }
    }

    private void BringBodyDown(float deltaTime)
    {
        if (_bodyHeight > 0f && character.model != null)
        {
            _bodyHeight = MathF.Max(0f, _bodyHeight - (LandingSpeed * deltaTime));
            character.model!.Transform.LocalPosition = new Vector3(0f, _bodyHeight, 0f);
        }
    }
}
