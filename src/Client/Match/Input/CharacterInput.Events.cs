namespace Zanra;

/// <content>
/// Presses, releases and gestures on their way to the current action. Who writes a button says so here afterwards.
/// </content>
public sealed partial class CharacterInput
{
    public void OnCircleInputChaged(bool value)
    {
        character.currentBehaviour?.OnCircleInputChanged(value);
        if (!value)
        {
            character.GetZanraBehaviour<Rebound>(CharacterBehaviour.ID.Rebound)?.ExplainWait();
        }
    }

    public void OnCrossInputChanged(bool value)
    {
        character.currentBehaviour?.OnCrossInputChanged(value);
        if (value)
        {
            (character.GetZanraBehaviour(CharacterBehaviour.ID.CharacterMove) as CharacterMove)?.KeepCall();
        }
    }

    public void OnTriangleInputChanged(bool value) => character.currentBehaviour?.OnTriangleInputChanged(value);

    public void OnRectangleInputChanged(bool value) => character.currentBehaviour?.OnRectangleInputChanged(value);

    public void OnVimorInputChanged(bool value) => character.currentBehaviour?.OnVimorInputChanged(value);

    public void OnCircleInput() => character.currentBehaviour?.OnCircleInput();

    public void OnCrossInput() => character.currentBehaviour?.OnCrossInput();

    public void OnTriangleInput() => character.currentBehaviour?.OnTriangleInput();

    public void OnRectangleInput() => character.currentBehaviour?.OnRectangleInput();

    public void OnVimorInput() => character.currentBehaviour?.OnVimorInput();

    public void OnShootCancelInput() => character.currentBehaviour?.OnShootCancelInput();

    public void OnPassCancelInput() => character.currentBehaviour?.OnPassCancelInput();

    public void OnDoubleShootInput() => character.currentBehaviour?.OnDoubleShootInput();

    public void OnDoublePassInput() => character.currentBehaviour?.OnDoublePassInput();

    public void OnShootPassInput() => character.currentBehaviour?.OnShootPassInput();

    public void OnPostupShootInput() => character.currentBehaviour?.OnPostupShootInput();

    public void OnControlChangeInputChanged(bool value)
    {
        if (value)
        {
            CharacterManager.Current.ChangeUserControlPlayerAuto();
        }
    }

    /// <summary>The change itself has already done everything.</summary>
    public void OnControlChangeInput()
    {
    }
}
