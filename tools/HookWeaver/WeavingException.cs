namespace HookWeaver;

/// <summary>Code that cannot be woven as it is written; the build fails with the message.</summary>
internal sealed class WeavingException(string message) : Exception(message);
