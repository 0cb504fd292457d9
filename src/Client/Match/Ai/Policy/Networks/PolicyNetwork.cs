using System.Numerics.Tensors;
using System.Runtime.InteropServices;
using System.Text;

namespace Zanra;

/// <summary>
/// A small network of dense layers with rectifiers between them. Its model is text: a line with the widths of its
/// layers, then the name of each output. Its parameters are half floats: for each layer a row of weights an output,
/// then the biases.
/// </summary>
public sealed class PolicyNetwork
{
    private const int MostLayers = 8;
    private const int Widest = 1024;

    private readonly float[][] _values;

    /// <summary>A network whose parameters are all 0.</summary>
    /// <param name="widths">Of the input and of each layer but the last.</param>
    /// <param name="actions">The names of its outputs.</param>
    public PolicyNetwork(int[] widths, string[] actions)
    {
        (Widths, Actions) = ([.. widths, actions.Length], actions);
        Parameters = new float[Start(Layers)];
        _values = Array.ConvertAll(Widths, width => new float[width]);
    }

    /// <summary>Of the input and of every layer.</summary>
    public int[] Widths { get; }

    public string[] Actions { get; }

    public float[] Parameters { get; }

    public int Inputs => Widths[0];

    public int Layers => Widths.Length - 1;

    /// <summary>The network in two files; <c>null</c> when they are none, or don't belong together.</summary>
    public static PolicyNetwork? Read(ReadOnlySpan<byte> model, ReadOnlySpan<byte> parameters)
    {
        string[] lines = Encoding.UTF8.GetString(model)
            .Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
        int[] widths = lines.Length == 0 ? [] : Array.ConvertAll(lines[0].Split(' '), AIManager.string2int);
        if (widths.Length is < 2 or > MostLayers || widths.Any(width => width is < 1 or > Widest)
            || widths[^1] != lines.Length - 1)
        {
            return null;
        }

        PolicyNetwork network = new(widths[..^1], lines[1..]);
        if (parameters.Length != network.Parameters.Length * 2)
        {
            return null;
        }

        TensorPrimitives.ConvertToSingle(MemoryMarshal.Cast<byte, Half>(parameters), network.Parameters);
        return Array.TrueForAll(network.Parameters, float.IsFinite) ? network : null;
    }

    public byte[] WriteModel() => Encoding.UTF8.GetBytes($"{string.Join(' ', Widths)}\n{string.Join('\n', Actions)}\n");

    public byte[] WriteParameters()
    {
        byte[] bytes = new byte[Parameters.Length * 2];
        TensorPrimitives.ConvertToHalf(Parameters, MemoryMarshal.Cast<byte, Half>(bytes.AsSpan()));
        return bytes;
    }

    /// <summary>Where among the parameters the weights of one output of a layer lie.</summary>
    public Range Weights(int layer, int output)
        => (Start(layer) + (output * Widths[layer]))..(Start(layer) + ((output + 1) * Widths[layer]));

    /// <summary>Where among the parameters the biases of a layer lie.</summary>
    public Range Biases(int layer) => (Start(layer + 1) - Widths[layer + 1])..Start(layer + 1);

    /// <summary>What went into a layer at the last evaluation.</summary>
    public ReadOnlySpan<float> InputOf(int layer) => _values[layer];

    /// <summary>The outputs, which stand until the next evaluation.</summary>
    public ReadOnlySpan<float> Evaluate(ReadOnlySpan<float> input)
    {
        input.CopyTo(_values[0]);
        ReadOnlySpan<float> rest = Parameters;
        for (int layer = 0; layer < Layers; layer++)
        {
            (float[] from, float[] to) = (_values[layer], _values[layer + 1]);
            for (int output = 0; output < to.Length; output++, rest = rest[from.Length..])
            {
                to[output] = TensorPrimitives.Dot(from, rest[..from.Length]);
            }

            TensorPrimitives.Add(to, rest[..to.Length], to);
            rest = rest[to.Length..];
            if (layer < Layers - 1)
            {
                TensorPrimitives.Max(to, 0, to);
            }
        }

        return _values[^1];
    }

    /// <summary>The same network with more inputs, which it pays no heed.</summary>
    public PolicyNetwork Widened(int moreInputs)
    {
        PolicyNetwork wider = new([Inputs + moreInputs, .. Widths[1..^1]], Actions);
        for (int output = 0; output < Widths[1]; output++)
        {
            Parameters.AsSpan(Weights(0, output)).CopyTo(wider.Parameters.AsSpan(wider.Weights(0, output)));
        }

        Parameters.AsSpan(Biases(0).Start).CopyTo(wider.Parameters.AsSpan(wider.Biases(0).Start));
        return wider;
    }

    private int Start(int layer) => layer == 0 ? 0 : Start(layer - 1) + ((Widths[layer - 1] + 1) * Widths[layer]);
}
