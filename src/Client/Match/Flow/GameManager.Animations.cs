using Sideline;

namespace Zanra;

/// <content>The animations of the match.</content>
public sealed partial class GameManager
{
    private AnimationContainer? _animationContainer;

    /// <summary>Every clip and flight that this match can play; created on first use.</summary>
    public AnimationContainer animationContainer => _animationContainer ??= Get<AnimationContainer>() ?? Object.Add<AnimationContainer>();
}
