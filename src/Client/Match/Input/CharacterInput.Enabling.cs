using System.Collections;
using Sideline;

namespace Zanra;

/// <content>Taking controls away and giving them back, to players whom this client simulates.</content>
public sealed partial class CharacterInput
{
    private Routine? disableForSecondsCoroutine;

    public bool moveEnable { get; private set; } = true;

    public bool circleEnable { get; private set; } = true;

    public bool crossEnable { get; private set; } = true;

    public bool rectangleEnable { get; private set; }

    public bool triangleEnable { get; private set; }

    public bool vimorEnable { get; private set; }

    public bool controlChangeEnable { get; set; }

    public void SetControlEnable(bool moveEnable)
    {
        if (character.server)
        {
            EnableMove(moveEnable);
        }
    }

    /// <summary>What is taken away is also let go.</summary>
    public void SetControlEnable(
        bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable,
        bool vimorEnable)
    {
        if (!character.server)
        {
            return;
        }

        if (character.charType != CharacterType.USER_ORIGINAL)
        {
            Initialize(character);
        }

        EnableMove(moveEnable);
        this.circleEnable = circleEnable;
        circle &= circleEnable;
        this.crossEnable = crossEnable;
        cross &= crossEnable;
        this.triangleEnable = triangleEnable;
        triangle &= triangleEnable;
        this.rectangleEnable = rectangleEnable;
        rectangle &= rectangleEnable;
        this.vimorEnable = vimorEnable;
        vimor &= vimorEnable;
    }

    /// <summary>What is taken away stays held, except for the special move.</summary>
    public void SetControlEnableWithoutRestting(
        bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable,
        bool vimorEnable)
    {
        if (!character.server)
        {
            return;
        }

        this.moveEnable = moveEnable;
        this.circleEnable = circleEnable;
        this.crossEnable = crossEnable;
        this.triangleEnable = triangleEnable;
        this.rectangleEnable = rectangleEnable;
        this.vimorEnable = vimorEnable;
        vimor &= vimorEnable;
    }

    public bool IsEnable(UIControlButton.ID button) => button switch
    {
        UIControlButton.ID.CIRCLE => circleEnable,
        UIControlButton.ID.CROSS => crossEnable,
        UIControlButton.ID.RECTANGLE => rectangleEnable,
        UIControlButton.ID.TRIANGLE => triangleEnable,
        UIControlButton.ID.CONTROLCHANGE => controlChangeEnable,
        _ => false,
    };

    /// <summary>Applies the flags for some seconds, then enables everything.</summary>
    public void DisableForSeconds(
        float time, bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable,
        bool vimorEnable)
    {
        StopDisableForSecondsCoroutine();
        disableForSecondsCoroutine = Run(DisableForSecondsCoroutine());

        IEnumerator DisableForSecondsCoroutine()
        {
            SetControlEnable(moveEnable, circleEnable, crossEnable, triangleEnable, rectangleEnable, vimorEnable);
            yield return Wait.Seconds(time);
            SetControlEnable(true, true, true, true, true, true);
            disableForSecondsCoroutine = null;
        }
    }

    /// <summary>Leaves the flags as they are.</summary>
    public void StopDisableForSecondsCoroutine()
    {
        disableForSecondsCoroutine?.Stop();
        disableForSecondsCoroutine = null;
    }

    private void EnableMove(bool isEnabled)
    {
        moveEnable = isEnabled;
        if (!isEnabled)
        {
            Stand();
        }
    }
}
