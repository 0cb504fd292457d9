using Sideline;

namespace Zanra;

/// <summary>A number with a picture for each digit.</summary>
public partial class NumberImage : Component
{
    /// <summary>One for each digit, the ones first.</summary>
    public List<DrawingView> images = [];

    /// <summary>The drawings of the digits 0 to 9.</summary>
    public List<Drawing> sprites = [];

    public int number;

    /// <summary>Hides a zero in the highest place.</summary>
    public bool IsOmit;

    public readonly List<float> originalX = [];

    /// <summary>Shows a rounded number.</summary>
    public void SetNumber(float number) => SetNumber((int)MathF.Round(number));

    public void SetNumber(int number)
    {
        if (number < 0 || number == this.number)
        {
            return;
        }

        this.number = number;
        bool isOmitted = false;
        int rest = number;
        for (int i = 0; i < images.Count; i++, rest /= 10)
        {
            isOmitted = IsOmit && rest % 10 == 0 && i == images.Count - 1;
            images[i].Enabled = !isOmitted;
            images[i].Drawing = sprites[rest % 10];
        }

        if (isOmitted)
        {
            images[0].Get<Place>()!.X = new Extent(0, 0);
        }
        else if (IsOmit)
        {
            for (int i = 0; i < images.Count; i++)
            {
                images[i].Get<Place>()!.X = new Extent(0, originalX[originalX.Count - 1 - i]);
            }
        }
    }

    protected override void OnCreated()
    {
        foreach (DrawingView image in images)
        {
            originalX.Add(image.Get<Place>()!.X.Units);
        }
    }
}
