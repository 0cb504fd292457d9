namespace Zanra;

/// <content>Presses, releases and gestures on their way to the current action.</content>
public sealed partial class CharacterInput
{
    public void OnCircleInputChaged(bool value) => throw new NotImplementedException();

    public void OnCrossInputChanged(bool value) => throw new NotImplementedException();

    public void OnTriangleInputChanged(bool value) => throw new NotImplementedException();

    public void OnRectangleInputChanged(bool value) => throw new NotImplementedException();

    public void OnVimorInputChanged(bool value) => throw new NotImplementedException();

    public void OnControlChangeInputChanged(bool value) => throw new NotImplementedException();

    public void OnCircleInput() => throw new NotImplementedException();

    public void OnCrossInput() => throw new NotImplementedException();

    public void OnTriangleInput() => throw new NotImplementedException();

    public void OnRectangleInput() => throw new NotImplementedException();

    public void OnVimorInput() => throw new NotImplementedException();

    public void OnControlChangeInput() => throw new NotImplementedException();

    public void OnShootCancelInput() => throw new NotImplementedException();

    public void OnPassCancelInput() => throw new NotImplementedException();

    public void OnDoubleShootInput() => throw new NotImplementedException();

    public void OnDoublePassInput() => throw new NotImplementedException();

    public void OnShootPassInput() => throw new NotImplementedException();

    public void OnPostupShootInput() => throw new NotImplementedException();
}
