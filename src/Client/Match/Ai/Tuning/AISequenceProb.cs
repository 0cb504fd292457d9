using System.Xml.Linq;

namespace Zanra;

/// <summary>How likely a player of one position is to begin each sequence of play, in one game state.</summary>
public sealed class AISequenceProb(XElement evals)
{
    public string gamePosition = (string?)evals.Attribute("Position") ?? "";
    public float doWandering = ValueOf(evals, "DoRoaming");
    public float doPosition = ValueOf(evals, "DoPosition");
    public float doInsideShot = ValueOf(evals, "DoInsideShot");
    public float doMiddleShot = ValueOf(evals, "DoMiddleShot");
    public float do3Ptshot = ValueOf(evals, "Do3PtsShot");
    public float doPass = ValueOf(evals, "DoPass");
    public float doMark = ValueOf(evals, "DoMark");
    public float doBlock = ValueOf(evals, "DoBlock");
    public float doSteal = ValueOf(evals, "DoSteal");
    public float doPickup = ValueOf(evals, "DoPickup");
    public float doRebound = ValueOf(evals, "DoRebound");
    public float doBallClear = ValueOf(evals, "DoBallClear");

    private static float ValueOf(XElement evals, string sequence)
        => AIManager.string2float(
            (string?)evals.Elements()
                .LastOrDefault(entry => (string?)entry.Attribute("AISequence") == sequence)?.Attribute("Value") ?? "");
}
