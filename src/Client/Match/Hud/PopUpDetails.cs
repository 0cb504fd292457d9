namespace Zanra;

/// <summary>What a message says.</summary>
public sealed record PopUpDetails(string textTitle, string textContent);
