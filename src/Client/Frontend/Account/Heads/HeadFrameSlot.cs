using Sideline;

/// <summary>A head or a frame among those to choose from.</summary>
public sealed class HeadFrameSlot : Component
{
    private const string Frame = "assets/zanralobby/res/images/headframe/frame_{0}.png";

    public DrawingView iconImg = null!;

    /// <summary>The user's own head, to try a frame on.</summary>
    public DrawingView Under = null!;
    public SceneObject selectImg = null!;
    public SceneObject lockImg = null!;
    public SceneObject inUseObj = null!;

    private Action? callBack;
    private Action<HeadFrameSlot>? showCall;

    public UserHeadFrameData? data { get; private set; }

    public UserHeadFrameData? HeadFrameData => data;

    /// <param name="entry">What it shows.</param>
    /// <param name="callBack">Called first when it is pressed. Without this it cannot be chosen.</param>
    /// <param name="showCall">Called last, with this slot.</param>
    public void SetData(UserHeadFrameData entry, Action? callBack, Action<HeadFrameSlot>? showCall)
    {
        (data, this.callBack, this.showCall) = (entry, callBack, showCall);
        string? path = (entry.frameType, entry.id) switch
        {
            (HeadFrameType.Head, int head) => Friends.HeadPath(head),
            (HeadFrameType.Frame, > 0 and int frame) => string.Format(Frame, frame),
            _ => null,
        };
        iconImg.Object.Active = path is not null;
        if (path is not null)
        {
            AssetBundleLoader.LoadSprite(path, iconImg);
        }

        Under.Object.Active = entry.frameType == HeadFrameType.Frame;
        AssetBundleLoader.LoadSprite(Friends.HeadPath(UsersDataManager.instance.headID), Under);
        (inUseObj.Active, lockImg.Active) = (entry.isUsed, entry.isLocked);
    }

    public void Selected() => selectImg.Active = true;

    public void Unselected() => selectImg.Active = false;

    public void OnClick()
    {
        if (callBack is not null)
        {
            callBack();
            Selected();
        }

        showCall?.Invoke(this);
    }
}
