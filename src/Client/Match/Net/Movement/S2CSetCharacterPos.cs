namespace Zanra;

/// <summary>The match server puts characters at given places.</summary>
public sealed partial class S2CSetCharacterPos : Message
{
    [Repeated(1)] public partial List<ServerCharPos> serverCharPos { get; }
}
