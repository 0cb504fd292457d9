using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>Draws two likenesses behind a player who breaks through, for as long as it is enabled.</summary>
public sealed partial class MotionGhost : Component
{
    /// <summary>The way of a frame is too short to be seen: a likeness lags by a multiple of it.</summary>
    private const float Lag = 3.5f;

    private const float LongestLag = 0.9f;

    public Character? character;

    /// <summary>The finish of the likenesses.</summary>
    public Material? curShader;

    /// <summary>Where the player was two frames ago, and one.</summary>
    private readonly Vector3[] offsets = new Vector3[2];

    private Afterimage[] mats = [];

    protected override void OnEnabled()
    {
        curShader ??= CharacterManager.Instance?.ghostShader;
        Array.Fill(offsets, Transform.Position);
        if (mats.Length == 0 && Object.GetInChildren<Figure>() is { } figure)
        {
            mats = [new Afterimage(figure) { Opacity = 0.5f }, new Afterimage(figure)];
        }
    }

    protected override void OnDisabled()
    {
        foreach (Afterimage image in mats)
        {
            image.IsShown = false;
        }
    }

    protected override void OnLateFrame()
    {
        if (character.OrNull() is not { } player || curShader is not { } finish)
        {
            return;
        }

        if (CharacterBehaviourEx.GetActionType(player.state.behaviour) != CharacterState.ActionType.Penetration)
        {
            Enabled = false;
            return;
        }

        Vector3 position = Transform.Position;
        for (int i = 0; i < mats.Length; i++)
        {
            Vector3 behind = (offsets[i] - position) * Lag;
            mats[i].Offset = behind * MathF.Min(1, LongestLag / behind.Length());
            (mats[i].Color, mats[i].Rim) = (finish.Tint, finish.Rim);
            mats[i].IsShown = behind != Vector3.Zero;
        }

        (offsets[0], offsets[1]) = (offsets[1], position);
    }
}
