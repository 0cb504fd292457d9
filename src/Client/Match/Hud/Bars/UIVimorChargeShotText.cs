using Sideline;

/// <summary>Says which grade the charged shot has reached.</summary>
public class UIVimorChargeShotText : Component
{
    /// <summary>The captions, from the lowest grade up.</summary>
    public Drawing?[] sprites = [];

    public DrawingView image = null!;

    public void SetSprite(int step)
    {
        if (sprites.Length > 0 && sprites[Math.Clamp(step, 0, sprites.Length - 1)] is { } caption)
        {
            image.Drawing = caption;
        }
    }
}
