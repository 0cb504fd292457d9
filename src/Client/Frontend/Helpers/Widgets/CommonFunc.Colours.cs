using Sideline;

/// <content>Colours of images and labels, as tables give them.</content>
public static partial class CommonFunc
{
    private const float Opaque = 255;

    /// <summary>Colours an image.</summary>
    public static void ChangeImageColor(DrawingView? image, string colorStr)
    {
        if (image != null)
        {
            ChangeImgColor(image, ChangeColorFromString(colorStr, Opaque));
        }
    }

    /// <summary>Colours an image.</summary>
    public static void ChangeImgColor(DrawingView? image, Color color) => image.OrNull()?.Tint = color;

    /// <summary>Colours a label.</summary>
    public static void ChangeTextColor(Label? label, Color color) => label.OrNull()?.Tint = color;

    /// <summary>Colours a label unless the text is empty.</summary>
    public static void ChangeTextColor(Label? label, string? labelColor)
        => ChangeTextStringColor(label, labelColor, Opaque);

    /// <summary>Colours a label unless the text is empty, with an alpha up to 255.</summary>
    public static void ChangeTextStringColor(Label? label, string? labelColor, float alpha)
    {
        if (label != null && !string.IsNullOrEmpty(labelColor))
        {
            label.Tint = ChangeColorFromString(labelColor, alpha);
        }
    }

    /// <summary>The same for a line of the chat.</summary>
    public static void ChangeZanraChatTextColor(Label? chatLabel, string? labelColor, float alpha)
        => ChangeTextStringColor(chatLabel, labelColor, alpha);

    /// <summary>Colours a label, its outline and its shadow; an empty text leaves one as it is.</summary>
    public static void ChangeTextColor(Label? label, string? labelColor, string? outlineColor, string? shadowColor)
    {
        if (label != null)
        {
            label.Tint = Parse(labelColor) ?? label.Tint;
            label.OutlineTint = Parse(outlineColor) ?? label.OutlineTint;
            label.ShadowTint = Parse(shadowColor) ?? label.ShadowTint;
        }

        static Color? Parse(string? text) => string.IsNullOrEmpty(text) ? null : ChangeColorFromString(text, Opaque);
    }

    /// <summary>Colours a label, its outline and its shadow.</summary>
    public static void ChangeTextColor(Label? label, Color labelColor, Color outlineColor, Color shadowColor)
    {
        if (label != null)
        {
            (label.Tint, label.OutlineTint, label.ShadowTint) = (labelColor, outlineColor, shadowColor);
        }
    }

    /// <summary>Sets how much can be seen of everything active on an object and below it.</summary>
    public static void ChangeAlpha(SceneObject parent, float alpha)
    {
        foreach (Widget widget in parent.GetAllInChildren<Widget>())
        {
            widget.Alpha = alpha;
        }
    }

    /// <summary>Darkens an image; one that is dark already stays as it is.</summary>
    public static void SetMask(SceneObject? obj, float maskValue)
    {
        if (obj == null || obj.Get<DrawingView>() is not { } image)
        {
            return;
        }

        MaskHelper helper = obj.GetOrAdd<MaskHelper>();
        if (!helper.HasMask)
        {
            Color origin = image.Tint;
            helper.OriginColor = origin;
            helper.HasMask = true;
            image.Tint = new Color(origin.Red * maskValue, origin.Green * maskValue, origin.Blue * maskValue);
        }
    }

    /// <summary>Takes back what <see cref="SetMask"/> did.</summary>
    public static void ReturnColor(SceneObject? obj)
    {
        if (obj != null && obj.Get<DrawingView>() is { } image && obj.Get<MaskHelper>() is { HasMask: true } helper)
        {
            image.Tint = helper.OriginColor;
            helper.HasMask = false;
        }
    }
}
