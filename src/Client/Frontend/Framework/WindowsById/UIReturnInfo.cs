/// <summary>One step of the way back among windows that are shown by their id.</summary>
/// <param name="WillBeShowUI">The window that was shown.</param>
/// <param name="ReturnList">Those whose place it took, the lowest first.</param>
public sealed record UIReturnInfo(UIWindow WillBeShowUI, List<EUIID> ReturnList);
