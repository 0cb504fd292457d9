/// <summary>
/// What the client and the back end must agree on before the first byte. Both compile this one file. Scrambling only
/// keeps a glance from reading the traffic: it is no encryption.
/// </summary>
internal static class Wire
{
    /// <summary>The first message of every connection, never scrambled.</summary>
    public const string Handshake = "STREETCOURT1";

    /// <summary>The first two bytes of every frame of the back end.</summary>
    public const ushort FrameStart = 0x3E92;

    /// <summary>The last two bytes of every frame of the back end.</summary>
    public const ushort FrameEnd = 0x3EEC;

    /// <summary>The bytes of a back end's frame that are not payload: start, length, key and end.</summary>
    public const int FrameOverhead = 8;

    /// <summary>The most bytes that the back end takes in one message.</summary>
    public const int LongestMessage = 64 * 1024;

    /// <summary>All stay below 128: a larger word could make a lone surrogate, which UTF-8 cannot carry.</summary>
    public static ReadOnlySpan<uint> ScrambleWords =>
    [
        39, 112, 83, 99, 100, 40, 38, 13, 30, 115, 37, 62, 18, 44, 85, 121, 77, 66, 16, 120,
        110, 20, 95, 54, 126, 10, 46, 19, 43, 21, 117, 38, 31, 19, 56, 41, 16, 116, 6, 67,
        65, 49, 54, 102, 59, 109, 93, 88, 97, 94, 126, 3, 1, 23, 33, 52, 96, 92, 68, 65,
        29, 27, 86, 120, 124, 120, 77, 27, 91, 62, 14, 42, 99, 91, 1, 119, 79, 60, 66, 28,
        33, 78, 76, 69, 93, 96, 14, 121, 23, 54, 9, 32, 100, 67, 76, 11, 107, 91, 66, 66,
    ];

    /// <summary>Scrambles a text, or makes a scrambled one readable again.</summary>
    public static string Scramble(string text) => string.Create(text.Length, text, static (units, plain) =>
    {
        for (int i = 0; i < units.Length; i++)
        {
            units[i] = (char)(plain[i] ^ ScrambleWords[i % ScrambleWords.Length]);
        }
    });
}
