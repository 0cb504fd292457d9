using System.Runtime.InteropServices;
using Zanra;

namespace Coach;

/// <summary>
/// One decision of one player. Those of a player follow each other in the order in which he took them.
/// </summary>
/// <param name="network">Which of the ten networks it is for.</param>
/// <param name="features">What he saw.</param>
internal sealed class Decision(int network, float[] features)
{
    public int Network => network;

    public float[] Features => features;

    public int Action { get; set; }

    /// <summary>What the tutor would have done; -1 where he has no opinion.</summary>
    public int Lesson { get; set; } = -1;

    /// <summary>How likely the network that played was to choose the action.</summary>
    public float Chance { get; set; }

    /// <summary>What his side gained until his next decision.</summary>
    public float Reward { get; set; }

    /// <summary>Seconds until his next decision; endless for his last before play is interrupted.</summary>
    public float Seconds { get; set; } = float.PositiveInfinity;

    /// <summary>How much better it turned out than the critic had expected.</summary>
    public float Advantage { get; set; }

    /// <summary>What the critic should have expected.</summary>
    public float Worth { get; set; }

    public static Decision Of(int network, List<float> features)
        => new(network, [.. features[..PolicyShape.All[network].Inputs]]);

    public static Decision Read(BinaryReader from)
    {
        int network = from.ReadByte();
        float[] features = new float[PolicyShape.All[network].Inputs];
        from.ReadExactly(MemoryMarshal.AsBytes(features.AsSpan()));
        return new Decision(network, features)
        {
            Action = from.ReadByte(),
            Lesson = from.ReadSByte(),
            Chance = from.ReadSingle(),
            Reward = from.ReadSingle(),
            Seconds = from.ReadSingle(),
        };
    }

    public void Write(BinaryWriter to)
    {
        to.Write((byte)network);
        to.Write(MemoryMarshal.AsBytes(features.AsSpan()));
        to.Write((byte)Action);
        to.Write((sbyte)Lesson);
        to.Write(Chance);
        to.Write(Reward);
        to.Write(Seconds);
    }
}
