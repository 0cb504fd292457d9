using Sideline;

namespace Zanra;

/// <summary>Plays a character by a learned policy.</summary>
public partial class DeepLearningAIController : Component;
