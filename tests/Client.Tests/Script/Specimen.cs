using System.Numerics;

/// <summary>One member of every form that scripts meet.</summary>
public sealed class Specimen(string name = "plain")
{
    public const int Most = 7;

    public static int Count;

    public readonly int Fixed = 1;
    public DayOfWeek Day = DayOfWeek.Monday;
    public Vector3 Place;
    public List<int> Numbers = [4, 5];
    public Specimen? Other;

    public enum Kind
    {
        Tall = 3,
    }

    public string Name { get; set; } = name;

    public static string Pick(int value) => "int";

    public static string Pick(float value) => "float";

    public static string Pick(string? value) => "text";

    public static string Pick(Specimen value, int more = 2) => $"specimen {more}";

    public static string Join(string first, params int[] rest) => first + string.Concat(rest);

    public static bool Halve(int whole, out int half) => (half = whole / 2) * 2 == whole;

    public static int Twice(Func<int, int> step, int value) => step(step(value));

    public static string NameOf<T>(int more) => typeof(T).Name + more;

    public static void Throw() => throw new InvalidOperationException("from the host");

    public static void Run(Action action) => action();
}
