using Mono.Cecil;

namespace HookWeaver;

/// <summary>
/// Numbers the methods of one name for their slots. In one file they count in the order in which they are written. The
/// order of several files is that of their names, which must not matter to scripts: there [Overload] gives the number.
/// </summary>
internal static class Overloads
{
    /// <summary>Each method with its number.</summary>
    public static IEnumerable<(MethodDefinition Method, int Number)> Number(MethodDefinition[] family)
    {
        int?[] pins = [.. family.Select(PinOf)];
        MethodDefinition[] unpinned = [.. family.Where((_, i) => pins[i] is null)];
        string name = $"{family[0].DeclaringType.Name}.{family[0].Name}";
        string[] files = [.. unpinned.Select(FileOf).OfType<string>().Distinct()];
        if (files.Length > 1)
        {
            throw new WeavingException(
                $"The overloads of {name} stand in {string.Join(" and ", files)}: put them into one file, or give "
                + "those outside the first [Overload(1)], [Overload(2)], ...");
        }

        if (pins.OfType<int>().CountBy(pin => pin).Any(pin => pin.Value > 1))
        {
            throw new WeavingException($"Two overloads of {name} have the same number.");
        }

        Queue<int> free = new(Enumerable.Range(0, family.Length).Where(number => !pins.Contains(number)));
        return [.. family.Select((method, i) => (method, pins[i] ?? free.Dequeue()))];
    }

    private static int? PinOf(MethodDefinition method)
        => (int?)method.Find("OverloadAttribute")?.ConstructorArguments[0].Value;

    private static string? FileOf(MethodDefinition method)
    {
        CustomAttribute? machine =
            method.Find("IteratorStateMachineAttribute") ?? method.Find("AsyncStateMachineAttribute");
        MethodDefinition body = machine is null
            ? method
            : ((TypeReference)machine.ConstructorArguments[0].Value).Resolve()
                .Methods.Single(step => step.Name == "MoveNext");
        return Path.GetFileName(body.DebugInformation.SequencePoints.FirstOrDefault()?.Document.Url);
    }
}
