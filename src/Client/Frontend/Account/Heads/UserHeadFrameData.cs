/// <summary>A head or a frame as the player is offered it.</summary>
public sealed class UserHeadFrameData
{
    public int id;
    public HeadFrameType frameType;
    public bool isLocked;
    public int headType;

    public UserHeadFrameData()
    {
    }

    public UserHeadFrameData(int id, HeadFrameType frameType, bool isLocked, int headType, bool used)
        => SetData(id, frameType, isLocked, headType, used);

    public bool isUsed { get; set; }

    public void SetData(int id, HeadFrameType frameType, bool isLocked, int headType, bool used)
    {
        this.id = id;
        this.frameType = frameType;
        this.isLocked = isLocked;
        this.headType = headType;
        isUsed = used;
    }
}
