/// <summary>A ring of things that turns one slot at a time.</summary>
public interface IMultyRotation
{
    /// <summary>Turns by one slot, with a call before and one after.</summary>
    void SetCurrent(int index, bool isRight, Action? before, Action? after);

    /// <summary>The slot that counts as the present one.</summary>
    int GetCurrent();
}
