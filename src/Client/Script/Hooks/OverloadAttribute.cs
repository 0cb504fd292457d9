/// <summary>
/// Pins which of the methods of one name this is for scripts: 0 has the slots m_Hook_Name and m_Fix_Name, 1 has
/// m_Hook_Name_1, and so on. Overloads without it take the free numbers in order, and must stand in one file.
/// </summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class OverloadAttribute(int number) : Attribute
{
    /// <summary>The method's place among the overloads, from 0.</summary>
    public int Number => number;
}
