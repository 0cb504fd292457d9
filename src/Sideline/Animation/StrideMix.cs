using System.Numerics;

namespace Sideline;

/// <summary>The strides that together fit a velocity, and the timing they have in common.</summary>
internal sealed class StrideMix(StrideSet set)
{
    private const float StandingSpeed = 0.05f;
    private const float NegligibleWeight = 0.001f;
    private const float MaxStretch = 1.25f;

    public readonly record struct Share(Stride Stride, float Weight);

    private readonly List<Share> _shares = [];
    private readonly float[] _stanceShare = [1, 1];
    private readonly Vector3[] _stanceTravel = new Vector3[2];
    private Vector3 _velocity;

    /// <summary>A list, not an interface: looping over it must not allocate.</summary>
    public List<Share> Shares => _shares;

    /// <summary>What the strides weigh together; the rest belongs to the standing clip.</summary>
    public float Weight { get; private set; }

    public bool IsStanding => _shares.Count == 0;

    /// <summary>When the right foot lands, as a share of the cycle that starts with the left one.</summary>
    public float RightLanding { get; private set; }

    /// <summary>The share of a cycle a foot is on the floor.</summary>
    public float StanceShare(int foot) => _stanceShare[foot];

    /// <summary>
    /// How far the mixed clips carry a planted foot back under the root. Standing counts as a stride of no length,
    /// so slow steps are short, not in slow motion.
    /// </summary>
    public Vector3 StanceTravel(int foot) => _stanceTravel[foot];

    /// <param name="newVelocity">In m/s, relative to the way the character faces.</param>
    public void Choose(Vector3 newVelocity)
    {
        _velocity = newVelocity;
        _shares.Clear();
        Weight = 0;
        float speed = _velocity.Length();
        if (speed >= StandingSpeed)
        {
            float sum = MathF.Abs(_velocity.X) + MathF.Abs(_velocity.Z);
            Stride[] ahead = set.Rows[_velocity.Z > 0 ? StrideSet.Forward : StrideSet.Backward];
            Stride[] aside = set.Rows[_velocity.X > 0 ? StrideSet.Right : StrideSet.Left];
            AddRow(ahead, speed, MathF.Abs(_velocity.Z) / sum);
            AddRow(aside, speed, MathF.Abs(_velocity.X) / sum);
        }

        FindMeans();
    }

    /// <summary>The natural length of a cycle, or less where steps would get too long for the legs.</summary>
    public float FindCycleTime()
    {
        float standing = set.StandsInStep || IsStanding ? 1 - Weight : 0;
        float cycle = standing * set.Standing.Length;
        foreach ((Stride stride, float weight) in _shares)
        {
            cycle += weight * stride.Clip.Length;
        }

        cycle /= standing + Weight;

        float authored = _stanceTravel[0].Length() * MaxStretch;
        float needed = _velocity.Length() * _stanceShare[0] * cycle;
        bool walksInEarnest = Weight > 0.5f;
        return walksInEarnest && needed > authored ? cycle * authored / needed : cycle;
    }

    public StepPhase StepAt(int foot, float phase)
    {
        float landing = foot == 0 ? 0 : RightLanding;
        return IsStanding ? new StepPhase(true, 0.5f) : StepPhase.At(phase - landing, _stanceShare[foot]);
    }

    /// <summary>Mixes the two strides of a row whose speeds lie around the wanted one.</summary>
    private void AddRow(Stride[] row, float speed, float weight)
    {
        if (weight < NegligibleWeight)
        {
            return;
        }

        int faster = 0;
        while (faster < row.Length && row[faster].Speed < speed)
        {
            faster++;
        }

        if (faster == row.Length)
        {
            Add(row[^1], weight);
            return;
        }

        float slowerSpeed = faster == 0 ? 0 : row[faster - 1].Speed;
        float mix = (speed - slowerSpeed) / (row[faster].Speed - slowerSpeed);
        Add(row[faster], weight * mix);
        if (faster > 0)
        {
            Add(row[faster - 1], weight * (1 - mix));
        }
    }

    private void Add(Stride stride, float weight)
    {
        _shares.Add(new Share(stride, weight));
        Weight += weight;
    }

    private void FindMeans()
    {
        RightLanding = 0;
        for (int foot = 0; foot < 2; foot++)
        {
            _stanceShare[foot] = IsStanding ? 1 : 0;
            _stanceTravel[foot] = Vector3.Zero;
            foreach ((Stride stride, float weight) in _shares)
            {
                _stanceShare[foot] += stride.StanceShare(foot) * weight / Weight;
                _stanceTravel[foot] += stride.StanceTravel(foot) * weight;
            }
        }

        foreach ((Stride stride, float weight) in _shares)
        {
            RightLanding += stride.RightLanding * weight / Weight;
        }
    }
}
