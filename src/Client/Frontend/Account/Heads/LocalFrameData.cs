/// <summary>A head or a frame that exists.</summary>
public sealed class LocalFrameData
{
    public HeadFrameType headType;
    public int id;

    /// <summary>Its description in the player's language.</summary>
    public string desc => headType switch
    {
        HeadFrameType.Frame => Localization.Localize($"FrameDesc_{id}"),
        HeadFrameType.Head => Localization.Localize($"HeadDesc_{id}"),
        _ => "",
    };
}
