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
        Change(helper, model);
    }

    public void TakeOff(Character helper) => Change(helper, _own);

    /// <summary>Changes somebody's body; the ball in its hands would go with it.</summary>
    private static void Change(Character helper, int model)
    {
        if (Ball.Current.owner == helper)
        {
            Ball.Reset(Ball.Current.position);
        }

        // Nobody else may have this build, and what he does has its clips from the last one.
        GameManager.Current.animationContainer.ResetCharacterAnimationWithNewBodyShapes(
            [CharacterTable.Find_id(model)?.bodyShape ?? ""]);
        Character.ApplyModelToCharacter(helper, model);
        helper.InitializeCharacterBehaviours(true);
    }
}
