namespace Zanra;

/// <summary>Puts characters at given places.</summary>
public sealed partial class GameResetCmd : Message
{
    [Repeated(1)] public partial List<CharacterResetCmd> charResetList { get; }
}
