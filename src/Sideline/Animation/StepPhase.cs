namespace Sideline;

/// <summary>How far one foot is through its time on the floor or in the air.</summary>
internal readonly record struct StepPhase(bool IsDown, float Progress)
{
    public static StepPhase At(float phaseSinceLanding, float stanceShare)
    {
        float phase = phaseSinceLanding - MathF.Floor(phaseSinceLanding);
        return phase < stanceShare
            ? new StepPhase(true, phase / stanceShare)
            : new StepPhase(false, (phase - stanceShare) / (1 - stanceShare));
    }
}
