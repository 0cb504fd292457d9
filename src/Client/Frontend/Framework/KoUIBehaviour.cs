using Sideline;

/// <summary>A screen of the front end.</summary>
public partial class KoUIBehaviour : Component
{
    /// <summary>When the screen cache last handed it out.</summary>
    public int callIndex;
}
