using Sideline;

/// <summary>The level of the defender's skill, beside the sign of a marked shot.</summary>
public sealed class MarkEffect : Component
{
    /// <summary>What is written for each number.</summary>
    public string[] numberSprites = [];

    public Label? numberImage;

    /// <summary>The word before the number.</summary>
    public Label? levelImage;

    /// <summary>Shows a level; none for 0.</summary>
    public void SetNumberImage(uint index)
    {
        if (numberImage is null)
        {
            return;
        }

        numberImage.Object.Active = index != 0;
        levelImage?.Object.Active = index != 0;
        if (index < numberSprites.Length)
        {
            numberImage.Text = numberSprites[index];
        }
    }
}
