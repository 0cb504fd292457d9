using Sideline;

/// <summary>The dot of one picture of a <see cref="LoopImage"/>.</summary>
public sealed class ToogleItem : Component
{
    public int index;
    public LoopImage? loopImage;
    public Toggle self = null!;

    public void OnToogle()
    {
        if (self.IsOn)
        {
            loopImage?.Select(index);
        }
    }
}
