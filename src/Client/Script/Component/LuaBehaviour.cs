using Sideline;

namespace Quorra;

/// <summary>Lets a script look after an object. No script does yet.</summary>
public partial class LuaBehaviour : Component;
