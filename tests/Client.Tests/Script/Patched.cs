/*
 * Offers hot-fix slots two overloads, a method with out parameters and an iterator; Bonus makes
 * results depend on the instance as well as the arguments.
 */
using System.Collections;

/// <summary>One method of every form that hot-fix slots meet.</summary>
[Patchable]
public class Patched
{
    public int Bonus;

    public int Add(int a, int b) => a + b + Bonus;

    public string Add(string text) => text + Bonus;

    public bool TrySplit(string text, out string first, out int second)
    {
        (first, second) = (text, Bonus);
        return false;
    }

    public IEnumerator Count(int most)
    {
        yield return null;
        yield return null;
    }
}
