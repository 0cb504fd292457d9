namespace Ko;

/// <summary>Another name of <see cref="KoVector3Curve"/>.</summary>
public sealed class Vector3Curv : KoVector3Curve;

/// <summary>Another name of <see cref="KoQuaternionCurve"/>.</summary>
public sealed class QuaternionCurv : KoQuaternionCurve;
