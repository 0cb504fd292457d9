using Sideline;

namespace Zanra;

/// <summary>Lets the user choose how the camera follows him.</summary>
[StandIn("The user cannot choose how the camera follows him.")]
public partial class CameraDirectSwitch : Component;
