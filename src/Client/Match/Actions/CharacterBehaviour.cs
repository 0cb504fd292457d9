using Sideline;

namespace Zanra;

/// <summary>One thing that a character can do.</summary>
public abstract partial class CharacterBehaviour : Component
{
    public abstract ID charBehavID { get; }

    public abstract bool CanBehaviour();

    public abstract void ProcessSingleBehaviour();

    public abstract void ProcessMultiBehaviour();
}
