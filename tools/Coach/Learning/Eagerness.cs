namespace Coach;

/// <summary>
/// A shot is one decision and the run before it twenty, and the game plays only the action that is valued most. So a
/// network values deeds more than they are frequent, and standing less: else its player would never do anything.
/// </summary>
internal static class Eagerness
{
    /// <summary>So many times its chance is an action valued.</summary>
    public static float For(string action) => action switch
    {
        "Dribble_Stand" => 0.4f,
        "Shoot" or "Layup" => 3,
        "Pass_A" or "Pass_B" => 20,
        "Screen_A" or "Screen_B" => 12,
        "Postup" => 6,
        "Drivein_Left" or "Drivein_Right" => 2,
        _ => 1,
    };

    /// <summary>Turns a network's values, in place, into the chances by which a trainee draws.</summary>
    public static void ToChances(Span<float> values, string[] actions)
    {
        for (int action = 0; action < values.Length; action++)
        {
            values[action] -= MathF.Log(For(actions[action]));
        }

        Learner.Soften(values);
    }
}
