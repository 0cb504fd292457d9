/*
 * Runs an external speech program once per call and turns the wave file it writes into a Sound.
 * Say gets the bytes from Run, checks the header, trims the quiet at both ends and fills the first
 * channel through Between, which raises the sample rate. Run owns the temporary file and deletes
 * it even when something fails.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Sideline.ContentBuilder.Sounds;

/// <summary>Has the program flite speak: <c>say "nice pass" voice=rms pace=1.1</c>.</summary>
internal static class Flite
{
    /// <summary>Samples a second of its voices.</summary>
    public const int Rate = 16000;

    private const int HeaderBytes = 44;
    private const int RateAt = 24;

    // It begins with a pause, which would make every call late.
    private const short Silence = 300;
    private const int LeadIn = Rate / 50;

    private const int SincReach = 12;

    /// <summary>The program; none on a machine that lacks it.</summary>
    public static FileInfo? Program => (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator)
        .Select(folder => new FileInfo(Path.Combine(folder, "flite")))
        .FirstOrDefault(file => file.Exists);

    public static Sound Say(Knobs knobs)
    {
        byte[] wave = Run(knobs);
        // Run hands on whatever the file holds, so an empty file or another sample rate is stopped
        // here; the length test comes first because reading the rate needs the header to be there.
        if (wave.Length <= HeaderBytes || BitConverter.ToInt32(wave, RateAt) != Rate)
        {
            throw new IOException($"flite cannot say \"{knobs.Step.Values[0]}\" with that voice at {Rate} Hz.");
        }

        ReadOnlySpan<short> spoken = MemoryMarshal.Cast<byte, short>(wave.AsSpan(HeaderBytes));
        // With the first loud sample at 2000 the clip starts at 1680, 20 ms earlier, so a soft
        // onset survives. If no sample is loud the search gives -1 and Max keeps the start at 0.
        spoken = spoken[Math.Max(0, spoken.IndexOfAnyExceptInRange((short)-Silence, Silence) - LeadIn)..];
        spoken = spoken[..Math.Min(
            spoken.Length, spoken.LastIndexOfAnyExceptInRange((short)-Silence, Silence) + LeadIn)];
        Sound sound = new(Math.Min(knobs.Voice.Length, spoken.Length * (Sound.Rate / Rate)));
        for (int index = 0; index < sound.Length; index++)
        {
            sound.Channels[0][index] = (float)(Between(spoken, index * (double)Rate / Sound.Rate) / short.MaxValue);
        }

        return sound;
    }

    private static byte[] Run(Knobs knobs)
    {
        string file = Path.GetTempFileName();
        try
        {
            // A pace of 1.25 becomes a stretch of 0.8, which shortens the speech. The invariant
            // format keeps the decimal point under any culture.
            string[] arguments =
            [
                "-voice", knobs.Text("voice", "rms"),
                "--setf", FormattableString.Invariant($"duration_stretch={1 / knobs.Number("pace", 1)}"),
                "-t", knobs.Step.Values[0],
                "-o", file,
            ];
            using Process flite = Process.Start(Program?.FullName ?? "flite", arguments);
            flite.WaitForExit();
            return File.ReadAllBytes(file);
        }
        finally
        {
            File.Delete(file);
        }
    }

    /// <summary>The value between samples, by a windowed sinc.</summary>
    private static double Between(ReadOnlySpan<short> samples, double place)
    {
        double sum = 0;
        int last = Math.Min(samples.Length - 1, (int)place + SincReach);
        // For place 100.33 this sums samples 89 to 112. The window fades to 0 at a distance of 12,
        // and places beyond either end add nothing.
        for (int index = Math.Max(0, (int)place - SincReach + 1); index <= last; index++)
        {
            double angle = Math.PI * (place - index);
            sum += samples[index] * (angle == 0 ? 1 : Math.Sin(angle) / angle * (1 + Math.Cos(angle / SincReach)) / 2);
        }

        return sum;
    }
}
