/*
 * Trains a network by backpropagation and the Adam method. Study evaluates each example, the
 * caller's Loss turns the outputs into slopes, Blame carries these down the layers into a
 * gradient, and Step applies it after each full batch. Blame reads the layer inputs that the last
 * Evaluate left in the network, so no other Evaluate may come between. The moments and the step
 * count last as long as the learner.
 */
using System.Numerics.Tensors;
using Sideline;
using Zanra;

namespace Coach;

/// <summary>Improves one network by gradient descent with moments.</summary>
internal sealed class Learner(PolicyNetwork network)
{
    private const int Batch = 256;

    private readonly float[] _gradient = new float[network.Parameters.Length];
    private readonly float[] _mean = new float[network.Parameters.Length];
    private readonly float[] _square = new float[network.Parameters.Length];
    private readonly float[][] _blame = Array.ConvertAll(network.Widths, width => new float[width]);
    private int _steps;

    /// <summary>Turns the outputs for an example, in place, into how the loss grows with each.</summary>
    public delegate void Loss(Decision example, Span<float> outputs);

    public PolicyNetwork Network => network;

    /// <summary>A network that knows nothing yet, and at first values all its actions nearly alike.</summary>
    public static PolicyNetwork Fresh(int[] widths, string[] actions, Chance chance)
    {
        PolicyNetwork fresh = new(widths, actions);
        for (int layer = 0; layer < fresh.Layers; layer++)
        {
            // The limit shrinks with the number of inputs, so that signals keep their size from
            // layer to layer. For 64 inputs it is 0.31, and in the last layer only 0.015.
            float limit = MathF.Sqrt(6f / widths[layer]) * (layer == fresh.Layers - 1 ? 0.05f : 1);
            foreach (ref float weight in fresh.Parameters.AsSpan(
                fresh.Weights(layer, 0).Start..fresh.Biases(layer).Start))
            {
                weight = chance.Range(-limit, limit);
            }
        }

        return fresh;
    }

    /// <summary>Turns values into chances that add up to 1.</summary>
    public static void Soften(Span<float> values)
    {
        // With the largest value at 0 no exponential can overflow: 1000 and 1000 become 0 and 0,
        // then 0.5 each. An empty span throws.
        TensorPrimitives.Subtract(values, TensorPrimitives.Max(values), values);
        TensorPrimitives.SoftMax(values, values);
    }

    /// <summary>Goes through the examples once, in an order of chance.</summary>
    public void Study(Decision[] examples, Loss loss, float rate, Chance chance)
    {
        for (int i = 0; i < examples.Length; i++)
        {
            // Draws from those not yet used, so each example comes once; the caller's array stays
            // reordered.
            int drawn = chance.Range(i, examples.Length);
            (examples[i], examples[drawn]) = (examples[drawn], examples[i]);
            network.Evaluate(examples[i].Features).CopyTo(_blame[^1]);
            loss(examples[i], _blame[^1]);
            Blame();
            // 600 examples give two steps, after 256 and 512; what the other 88 add waits in
            // _gradient for the next call.
            if (i % Batch == Batch - 1)
            {
                Step(rate);
            }
        }
    }

    private void Blame()
    {
        for (int layer = network.Layers - 1; layer >= 0; layer--)
        {
            ReadOnlySpan<float> input = network.InputOf(layer);
            (float[] below, float[] above) = (_blame[layer], _blame[layer + 1]);
            // A layer's weights lie in rows, one for each unit above and as long as the input. The
            // biases follow, so after the loop this index points at them.
            int at = network.Weights(layer, 0).Start.Value;
            Array.Clear(below);
            foreach (float blame in above)
            {
                if (blame != 0)
                {
                    TensorPrimitives.MultiplyAdd(
                        input, blame, _gradient.AsSpan(at, input.Length), _gradient.AsSpan(at, input.Length));
                    // Below the first layer there is nobody to blame, so empty spans skip the
                    // work.
                    TensorPrimitives.MultiplyAdd(network.Parameters.AsSpan(at, layer == 0 ? 0 : input.Length), blame,
                        below.AsSpan(0, layer == 0 ? 0 : input.Length), below);
                }

                at += input.Length;
            }

            TensorPrimitives.Add(_gradient.AsSpan(at, above.Length), above, _gradient.AsSpan(at));
            for (int i = 0; i < below.Length; i++)
            {
                // A unit that gave 0 was cut off by the rectifier, and passes no blame down.
                below[i] = input[i] > 0 ? below[i] : 0;
            }
        }
    }

    private void Step(float rate)
    {
        _steps++;
        // Makes up for moments that start at 0. At the first step this is 0.316 times the rate,
        // while mean over root is 0.1 / 0.0316, so a weight moves by about the rate itself.
        float scale = rate * MathF.Sqrt(1 - MathF.Pow(0.999f, _steps)) / (1 - MathF.Pow(0.9f, _steps));
        for (int i = 0; i < _gradient.Length; i++)
        {
            // The floor keeps the moments of dead units from becoming numbers so small that they are slow.
            float slope = (_gradient[i] / Batch) + 1e-12f;
            _mean[i] += 0.1f * (slope - _mean[i]);
            _square[i] += 0.001f * ((slope * slope) - _square[i]);
            network.Parameters[i] -= scale * _mean[i] / (MathF.Sqrt(_square[i]) + 1e-6f);
        }

        Array.Clear(_gradient);
    }
}
