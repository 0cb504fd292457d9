namespace Sideline.ContentBuilder;

/// <summary>What the keys of a move can steer.</summary>
internal enum Channel { Root, Hips, Lean, Tilt, Look, Ball, Grip, LHand, RHand, LFoot, RFoot }
