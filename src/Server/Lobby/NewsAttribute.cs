namespace BackEnd;

/// <summary>
/// Makes a static method that takes a <see cref="World"/> and a uid the judge of a red mark in the lobby: 1 if there is
/// something that the player has not seen yet, else 0.
/// </summary>
/// <param name="key">What the client calls the mark, such as "new_mail".</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class NewsAttribute(string key) : Attribute
{
    public string Key { get; } = key;
}
