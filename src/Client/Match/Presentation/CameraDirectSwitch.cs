using Sideline;

namespace Zanra;

/// <summary>Lets the user choose how the camera follows him.</summary>
public partial class CameraDirectSwitch : Component;
