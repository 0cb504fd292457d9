/// <summary>What the facade hands to commands and views.</summary>
/// <param name="Name">What it is about.</param>
/// <param name="Body">What it brings, if anything.</param>
/// <param name="Type">A further word; nobody in the client sets it.</param>
public sealed record FacadeMessage(string Name, object? Body = null, string? Type = null);
