using System.Numerics;

namespace Zanra;

/// <summary>The hook shot with a step to the side that the stick points to.</summary>
public class SelectHookShot : HookShot
{
    private const string _animationName = "selecthookshot";

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.LeftAndRight,
        Events = [CharAnimEvents.ballOut],
        Items = [_animationName],
    };

    public override ID charBehavID => ID.SelectHookShot;

    public override ActionClips clips => s_clips;

    public override bool isOffered
        => ownsBall && IsWithinCorrectArea()
            && (character.input.IsLeftPressed(Stage.Current.ToRim(position))
                || character.input.IsRightPressed(Stage.Current.ToRim(position)));

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea() && IsInputValid();

    /// <summary>Whether the stick points to a side, which is then the side of the next shot.</summary>
    public bool IsInputValid()
    {
        Vector3 toRim = Stage.Current.ToRim(position);
        bool isLeft = character.input.IsLeftPressed(toRim);
        if (!isLeft && !character.input.IsRightPressed(toRim))
        {
            return false;
        }

        animationInventory.SetCategory(_animationName, isLeft);
        return true;
    }
}
