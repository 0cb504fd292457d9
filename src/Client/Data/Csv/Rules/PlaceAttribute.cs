namespace Tables;

/// <summary>Says the row's place among the rows, counted from 0, because the game finds it by its place.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PlaceAttribute : Attribute;
