using System.Numerics;

namespace Sideline;

/// <summary>
/// An arm or a leg: two bones and a hinge, then a hand or foot, then its fingers or toes.
/// Turning the lower bone by a positive angle around <see cref="Hinge"/> bends the limb.
/// </summary>
public readonly record struct Limb(int Upper, int Lower, int End, int Tip, Vector3 Hinge);
