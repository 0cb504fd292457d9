/*
 * Writes each input callback it receives into Heard as a short text, in the order of the calls. It
 * can always be entered and does nothing while it runs, so it can stand in for a character's real
 * action without moving him.
 */
using System.Numerics;
using Zanra;

/// <summary>An action that only writes down what it is told.</summary>
public sealed class ListeningAction : CharacterBehaviour
{
    public List<string> Heard { get; } = [];

    /// <summary>
    /// AddBehaviourToCharacter is given this ID, so a character in CharacterMove finds this action.
    /// </summary>
    public override ID charBehavID => ID.CharacterMove;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour()
    {
    }

    public override void ProcessMultiBehaviour()
    {
    }

    /// <summary>
    /// The height is left out and both numbers are cut to two decimals at most: (1, 5, 0.25)
    /// becomes "move 1 0.25".
    /// </summary>
    public override void OnMoveInputChanged(Vector3 _moveInput)
        => Heard.Add($"move {_moveInput.X:0.##} {_moveInput.Z:0.##}");

    public override void OnCircleInput() => Heard.Add("shoot");

    public override void OnDoubleShootInput() => Heard.Add("double shoot");

    public override void OnPostupShootInput() => Heard.Add("post-up shoot");

    public override void OnShootCancelInput() => Heard.Add("shoot cancel");

    public override void OnCrossInput() => Heard.Add("pass");

    public override void OnDoublePassInput() => Heard.Add("double pass");

    public override void OnPassCancelInput() => Heard.Add("pass cancel");

    public override void OnShootPassInput() => Heard.Add("shoot pass");

    public override void OnTriangleInput() => Heard.Add("post-up");
}
