
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// One moment of speech. Shape: the three ringing frequencies of the mouth (none: as its neighbour). Voice: the buzz of
/// the throat. Breath: noise through the mouth. Hiss: noise made at teeth or lips, around a frequency of its own.
/// </summary>
internal sealed record Phone(double Seconds, double[]? Shape, double Voice, double Breath = 0, double Hiss = 0,
    double HissHertz = 4000, double HissSharpness = 1);

/// <summary>
/// The sounds that calls are written with, such as "b-l-aa-k-t". Vowel shapes are published averages for men.
/// </summary>
internal static class Phones
{
    private static readonly Dictionary<string, Phone[]> Table = new()
    {
        ["ii"] = [Vowel(0.16, 270, 2290, 3010)],
        ["i"] = [Vowel(0.11, 390, 1990, 2550)],
        ["e"] = [Vowel(0.12, 530, 1840, 2480)],
        ["aa"] = [Vowel(0.17, 730, 1090, 2440)],
        ["a"] = [Vowel(0.13, 640, 1190, 2390)],
        ["o"] = [Vowel(0.13, 520, 860, 2400)],
        ["u"] = [Vowel(0.09, 320, 870, 2240)],
        ["er"] = [Vowel(0.15, 490, 1350, 1690)],
        ["r"] = [new Phone(0.07, [330, 1060, 1380], 0.7)],
        ["l"] = [new Phone(0.07, [360, 950, 2700], 0.6)],
        ["w"] = [new Phone(0.07, [290, 610, 2150], 0.6)],
        ["m"] = [new Phone(0.09, [250, 950, 2200], 0.3)],
        ["n"] = [new Phone(0.08, [250, 1500, 2500], 0.3)],
        ["ng"] = [new Phone(0.08, [250, 1900, 2300], 0.3)],
        ["h"] = [new Phone(0.07, null, 0, 0.5)],
        ["s"] = [new Phone(0.11, null, 0, 0, 0.5, 6800, 1.5)],
        ["sh"] = [new Phone(0.13, null, 0, 0, 0.6, 2900, 1.2)],
        ["f"] = [new Phone(0.10, null, 0, 0.05, 0.16, 7000, 0.4)],
        ["th"] = [new Phone(0.09, null, 0, 0.05, 0.13, 6000, 0.4)],
        ["b"] = [Closed(0.05, 0.12), new Phone(0.012, [200, 700, 2200], 0.4, 0.3, 0.15, 700, 1)],
        ["d"] = [Closed(0.05, 0.12), new Phone(0.014, [250, 1700, 2700], 0.4, 0.2, 0.35, 3800, 1.2)],
        ["g"] = [Closed(0.05, 0.12), new Phone(0.02, [250, 1900, 2300], 0.4, 0.2, 0.4, 1700, 2)],
        ["t"] = [Closed(0.055, 0), new Phone(0.016, null, 0, 0.1, 0.6, 4500, 1.2), new Phone(0.035, null, 0, 0.35)],
        ["k"] = [Closed(0.06, 0), new Phone(0.022, null, 0, 0.1, 0.6, 1700, 2.2), new Phone(0.035, null, 0, 0.35)],
    };

    /// <summary>Reads "th-r-ii*1.5": a star makes a sound longer.</summary>
    public static List<Phone> Read(string text)
    {
        List<Phone> phones = new();
        foreach (string word in text.Split('-'))
        {
            string[] parts = word.Split('*');
            double length = parts.Length > 1 ? Numbers.Read(parts[1]) : 1;
            phones.AddRange(Table[parts[0]].Select(phone => phone with { Seconds = length * phone.Seconds }));
        }

        return phones;
    }

    private static Phone Vowel(double seconds, double first, double second, double third)
    {
        return new Phone(seconds, [first, second, third], 1);
    }

    private static Phone Closed(double seconds, double hum) => new(seconds, null, hum);
}
