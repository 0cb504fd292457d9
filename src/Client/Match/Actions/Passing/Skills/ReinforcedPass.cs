namespace Zanra;

/// <summary>The plain pass under the name of the skill that improves it. No button starts it.</summary>
public class ReinforcedPass : Pass
{
    public override ID charBehavID => ID.ReinforcedPass;
}
