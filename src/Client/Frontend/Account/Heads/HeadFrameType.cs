/// <summary>The two parts of an account's picture.</summary>
public enum HeadFrameType
{
    Head = 1,
    Frame = 2,
}
