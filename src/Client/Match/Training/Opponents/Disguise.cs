namespace Zanra;

/// <summary>Lends a helper the looks of somebody whom the user's move needs.</summary>
internal sealed class Disguise
{
    /// <summary>The pair's small one, as the character table numbers her.</summary>
    public const int Runner = 182;

    /// <summary>The pair's big one.</summary>
    public const int Lifter = 183;

    private int _own;

    public void PutOn(Character helper, int model)
    {
        _own = helper.modelIndex;
        Character.ApplyModelToCharacter(helper, model);
    }

    public void TakeOff(Character helper) => Character.ApplyModelToCharacter(helper, _own);
}
