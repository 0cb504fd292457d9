namespace Zanra;

/// <content>How the rim answers to a player's clip.</content>
public sealed partial class Stage
{
    /// <summary>Has the rim know a clip that it is to answer.</summary>
    public void InitializeRim(string clipName)
    {
    }
}
