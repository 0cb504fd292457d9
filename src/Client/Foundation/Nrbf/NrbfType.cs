/// <summary>A class as a stream in the .NET Remoting binary format names it.</summary>
/// <param name="Name">Its full name.</param>
/// <param name="Library">The name of its assembly; none for a class of the system's own library.</param>
/// <param name="IsValue">Whether it is a structure or an enumeration, which is written in place and never
/// shared.</param>
public sealed record NrbfType(string Name, string? Library = null, bool IsValue = false)
{
    public NrbfType ArrayType => new(Name + "[]", Library);

    public NrbfType ListType => new($"System.Collections.Generic.List`1[[{Name}, {Library ?? "mscorlib"}]]");
}
