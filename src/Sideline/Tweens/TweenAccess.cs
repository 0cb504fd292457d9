namespace Sideline;

/// <summary>A property of one object, read and written without boxing.</summary>
internal readonly record struct TweenAccess<T>(Func<T> Get, Action<T> Set);
