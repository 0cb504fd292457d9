using Sideline;

/// <summary>A frame in a plain grid. The first ones are everybody's, and the others stay locked here.</summary>
public sealed class HeadSlot : Component
{
    private const int LastFree = 3;

    public DrawingView headIcon = null!;
    public SceneObject selectObj = null!;
    public SceneObject lockObj = null!;
    public bool isUse;

    public LocalFrameData? data { get; private set; }

    public void SetData(LocalFrameData frame)
    {
        (data, isUse) = (frame, frame.id <= LastFree);
        CommonFunc.LoadHeadFrame(headIcon, frame.id);
        lockObj.Active = !isUse;
    }

    public void SetSelectFalse() => selectObj.Active = false;

    /// <summary>Tries the frame on, on this machine alone.</summary>
    public void OnClick()
    {
        if (isUse && data is { } frame)
        {
            selectObj.Active = true;
            UsersDataManager.instance.headFrame = frame.id;
        }
    }
}
