namespace Zanra;

/// <summary>How far every player's client has loaded.</summary>
public sealed partial class LoadingStates : Message
{
    [Repeated(1)] public partial List<LoadingState> loadingState { get; }
}
