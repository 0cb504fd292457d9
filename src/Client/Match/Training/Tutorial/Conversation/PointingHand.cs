using Sideline;

namespace Zanra;

/// <summary>Hangs on a control that the learner is told to press.</summary>
public sealed class PointingHand : Component;
