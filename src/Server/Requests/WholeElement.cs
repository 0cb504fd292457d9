namespace BackEnd;

/// <summary>Stands in place of a detail, for the few replies whose values lie beside "err".</summary>
public sealed record WholeElement(object Members);
