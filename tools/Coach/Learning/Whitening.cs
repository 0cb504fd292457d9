using System.Numerics.Tensors;
using Zanra;

namespace Coach;

/// <summary>
/// A change of the inputs' coordinates after which they are independent and of like size. What matters in a match are
/// small differences between large, similar numbers, and a network that sees those raw learns many times slower.
/// </summary>
internal sealed class Whitening
{
    /// <summary>Keeps inputs that hardly ever change from being blown up.</summary>
    private const double Floor = 0.002;

    private readonly float[] _mean;

    /// <summary>The lower triangle whose square is the inputs' covariance.</summary>
    private readonly float[][] _root;

    public Whitening(int inputs, IReadOnlyList<Decision> examples)
    {
        float[][] some = [.. examples.Where((_, index) => index % (1 + (examples.Count / 20000)) == 0)
            .Select(example => example.Features)];
        _mean = [.. Enumerable.Range(0, inputs).Select(i => some.Sum(row => row[i]) / Math.Max(1, some.Length))];
        float[][] columns =
            [.. Enumerable.Range(0, inputs).Select(i => Array.ConvertAll(some, row => row[i] - _mean[i]))];
        _root = [.. Enumerable.Range(0, inputs).Select(_ => new float[inputs])];
        for (int i = 0; i < inputs; i++)
        {
            for (int j = 0; j <= i; j++)
            {
                double rest = (TensorPrimitives.Dot(columns[i], columns[j]) / Math.Max(1, some.Length))
                    - TensorPrimitives.Dot(_root[i], _root[j]);
                _root[i][j] = (float)(i == j ? Math.Sqrt(Math.Max(0, rest) + Floor) : rest / _root[j][j]);
            }
        }
    }

    public void Apply(float[] features)
    {
        for (int i = 0; i < features.Length; i++)
        {
            features[i] = (features[i] - _mean[i] - TensorPrimitives.Dot(_root[i].AsSpan(..i), features.AsSpan(..i)))
                / _root[i][i];
        }
    }

    /// <summary>The network that does to whitened inputs what this one does to raw ones.</summary>
    public PolicyNetwork ForWhitened(PolicyNetwork raw) => Changed(raw, weights =>
    {
        float bias = TensorPrimitives.Dot(weights, _mean);
        for (int j = 0; j < weights.Length; j++)
        {
            weights[j] = Below(j, weights) + (weights[j] * _root[j][j]);
        }

        return bias;
    });

    /// <summary>The network that does to raw inputs what this one does to whitened ones.</summary>
    public PolicyNetwork ForRaw(PolicyNetwork whitened) => Changed(whitened, weights =>
    {
        for (int j = weights.Length - 1; j >= 0; j--)
        {
            weights[j] = (weights[j] - Below(j, weights)) / _root[j][j];
        }

        return -TensorPrimitives.Dot(weights, _mean);
    });

    /// <summary>
    /// A copy in which each row of the first layer has been changed; the change answers what its bias gains.
    /// </summary>
    private static PolicyNetwork Changed(PolicyNetwork network, Func<Span<float>, float> change)
    {
        PolicyNetwork copy = network.Widened(0);
        for (int output = 0; output < copy.Widths[1]; output++)
        {
            copy.Parameters.AsSpan(copy.Biases(0))[output] += change(copy.Parameters.AsSpan(copy.Weights(0, output)));
        }

        return copy;
    }

    private float Below(int column, ReadOnlySpan<float> weights)
    {
        float sum = 0;
        for (int i = column + 1; i < weights.Length; i++)
        {
            sum += weights[i] * _root[i][column];
        }

        return sum;
    }
}
