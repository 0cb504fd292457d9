using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>The hands that point at what to press.</content>
public abstract partial class TutorialBehaviour
{
    /// <summary>What <see cref="ShowPointer(string)"/> knows.</summary>
    public static readonly string[] PointerNames = ["Joystick", "Circle", "Vimor", "Dunk", "Scoreboard"];

    private const float TowardScoreboard = 225;

    private static PlayUIController Controls => GameManager.Current.ui.plays;

    public void ShowPointer(string name) => ShowPointer(name, 150, 75);

    /// <summary>Points at a control; the numbers are what older scripts say of its place.</summary>
    public void ShowPointer(string name, float x, float y)
    {
        if (tutorialManager?.dialogueManager
            is not { pointers: [SceneObject first, SceneObject second, ..] } manager)
        {
            return;
        }

        foreach (SceneObject pointer in manager.pointers)
        {
            Turn(pointer, 0);
        }

        (SceneObject? target, SceneObject? other) = name switch
        {
            "Joystick" => (Controls.joystickPosition, null),
            "Circle" => (Controls.shootPosition, null),
            "Vimor" => (Controls.joystickPosition, Controls.vimorPosition),
            "Dunk" => (Controls.joystickPosition, Controls.shootPosition),
            "Scoreboard" => (manager.scoreboardPosition, null),
            _ => default((SceneObject?, SceneObject?)),
        };
        if (target is not null)
        {
            Face(first, toTheLeft: name == "Circle");
        }

        if (name == "Scoreboard")
        {
            Turn(first, TowardScoreboard);
            manager.dm_scoreboard.OrNull()?.Active = true;
        }

        PointAt(first, target);
        if (other is not null)
        {
            Face(second, toTheLeft: true);
            PointAt(second, other);
        }
    }

    public void HidePointer()
    {
        foreach (SceneObject pointer in tutorialManager?.dialogueManager.pointers ?? [])
        {
            pointer.Active = false;
        }

        tutorialManager?.dialogueManager.dm_scoreboard.OrNull()?.Active = false;
    }

    private static void Turn(SceneObject pointer, float degrees)
        => pointer.Children[0].Transform.LocalRotation
            = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(degrees));

    private static void Face(SceneObject pointer, bool toTheLeft)
    {
        float width = MathF.Abs(pointer.Transform.LocalScale.X);
        pointer.Transform.LocalScale = new Vector3(toTheLeft ? -width : width, 1, 1);
    }

    private static void PointAt(SceneObject pointer, SceneObject? target)
    {
        if (target is not null)
        {
            pointer.MoveUnder(target);

            // Above the neighbours, which would hide the hand.
            target.SiblingIndex = int.MaxValue;

            // Above the hand, or nobody at a keyboard could read what to press.
            target.Get<KeyHint>()?.badge.SiblingIndex = int.MaxValue;
        }

        pointer.Active = true;
    }
}
