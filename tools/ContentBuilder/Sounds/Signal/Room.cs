/*
 * Adds reverberation to a sound in place. Fill sends the dry channels, delayed and blurred, into
 * Next, which reads eight circular delay lines, dulls and weakens what it hears, mixes it and
 * writes it back with the new input. Lines, treble and blurs keep their state between calls, so a
 * second Fill still hears the tail of the first. The sound is not lengthened, so a tail needs
 * silence at its end.
 */
namespace Sideline.ContentBuilder.Sounds;

/// <summary>
/// A simple room: eight echo lines that feed one another, each losing level and treble on every round.
/// </summary>
internal sealed class Room
{
    private static readonly double[] LineSeconds = [0.0149, 0.0179, 0.0211, 0.0251, 0.0293, 0.0347, 0.0397, 0.0443];

    private readonly float[][] _lines;
    private readonly int[] _places;
    private readonly double[] _losses;
    private readonly double[] _treble;
    private readonly double _damping;
    private readonly Blur[] _blurs = [new(0.0047), new(0.0051), new(0.0083), new(0.0079)];

    public Room(double seconds, double size, double brightness)
    {
        int count = LineSeconds.Length;
        _lines = new float[count][];
        _places = new int[count];
        _losses = new double[count];
        _treble = new double[count];
        // Share of the way the treble memory moves towards each new echo; a higher brightness
        // moves it faster and keeps more treble.
        _damping = 1 - Math.Exp(-2 * Math.PI * brightness / Sound.Rate);
        for (int line = 0; line < count; line++)
        {
            double delay = LineSeconds[line] * size;
            _lines[line] = new float[Math.Max(1, Sound.Samples(delay))];
            // Reaches -60 dB after the given seconds: a delay of 0.03 s and a decay of 1.5 s give
            // 0.871 a round, and 50 rounds leave 0.001.
            _losses[line] = Math.Pow(10, -3 * delay / seconds);
        }
    }

    /// <summary>Adds the room's answer to the sound, which becomes stereo.</summary>
    public void Fill(Sound sound, double wet, double preDelay)
    {
        sound.MakeStereo();
        float[] left = sound.Channels[0];
        float[] right = sound.Channels[1];
        int late = Sound.Samples(preDelay);
        // With a pre-delay the loop reads places it has already written, so without copies the
        // answer would be fed in again.
        var dryLeft = (float[])left.Clone();
        var dryRight = (float[])right.Clone();
        for (int index = late; index < left.Length; index++)
        {
            double inputLeft = _blurs[2].Next(_blurs[0].Next(dryLeft[index - late]));
            double inputRight = _blurs[3].Next(_blurs[1].Next(dryRight[index - late]));
            (double answerLeft, double answerRight) = Next(inputLeft, inputRight);
            left[index] += (float)(wet * answerLeft);
            right[index] += (float)(wet * answerRight);
        }
    }

    private (double Left, double Right) Next(double left, double right)
    {
        Span<double> heard = stackalloc double[8];
        double sum = 0;
        for (int line = 0; line < 8; line++)
        {
            double echo = _lines[line][_places[line]] * _losses[line];
            _treble[line] += _damping * (echo - _treble[line]);
            heard[line] = _treble[line];
            sum += heard[line];
        }

        // A quarter is 2 / 8 lines, which makes the mix keep the energy: a lone echo of 1 returns
        // as 0.75 in its own line and -0.25 in seven others, and the squares still add up to 1.
        // Another number of lines needs another divisor.
        double shared = sum / 4;
        for (int line = 0; line < 8; line++)
        {
            double input = line % 2 == 0 ? left : right;
            _lines[line][_places[line]] = (float)(input + heard[line] - shared);
            _places[line] = (_places[line] + 1) % _lines[line].Length;
        }

        double answerLeft = heard[0] - heard[2] + heard[4] - heard[6];
        double answerRight = heard[1] - heard[3] + heard[5] - heard[7];
        return (0.5 * answerLeft, 0.5 * answerRight);
    }
}
