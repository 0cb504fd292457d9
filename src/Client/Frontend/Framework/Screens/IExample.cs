/// <summary>
/// For the context of a screen or window that shows something given to it: names an example, so that developers and
/// tests can open it by its name.
/// </summary>
internal interface IExample
{
    /// <summary>Made for an account in the lobby; none while that has nothing that the view could show.</summary>
    static abstract Context? Example { get; }
}
