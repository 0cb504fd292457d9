namespace Zanra;

/// <content>Taking controls away and giving them back.</content>
public sealed partial class CharacterInput
{
    public void SetControlEnable(bool moveEnable) => throw new NotImplementedException();

    public void SetControlEnable(
        bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable, bool vimorEnable)
        => throw new NotImplementedException();

    public void SetControlEnableWithoutRestting(
        bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable, bool vimorEnable)
        => throw new NotImplementedException();

    public bool IsEnable(UIControlButton.ID button) => throw new NotImplementedException();

    /// <summary>Applies the flags for some seconds, then enables everything.</summary>
    public void DisableForSeconds(
        float time, bool moveEnable, bool circleEnable, bool crossEnable, bool triangleEnable, bool rectangleEnable,
        bool vimorEnable) => throw new NotImplementedException();

    public void StopDisableForSecondsCoroutine() => throw new NotImplementedException();
}
