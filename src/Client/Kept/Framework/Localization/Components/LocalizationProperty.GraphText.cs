using Sideline;

/// <content>Looks of labels.</content>
public sealed partial class LocalizationProperty
{
    /// <summary>How a label looks in one language, and what it says.</summary>
    [TemplateRecord]
    public sealed class GraphText : GraphBase
    {
        /// <summary>The face; the style's when empty.</summary>
        public string font = "";

        /// <summary>The size; the style's for 0.</summary>
        public int size;

        /// <summary>The entry of the style sheet.</summary>
        public string fontStyle = "";

        /// <summary>The key of the words.</summary>
        [Names(NameKind.TextKey)]
        public string key = "";

        /// <summary>Whether the words were set; later changes of them stay.</summary>
        public bool ran;

        /// <inheritdoc/>
        public override void ApplyTo(Widget? graphic)
        {
            if (graphic is not Label label)
            {
                return;
            }

            (label.Font, label.Size) = (font, size);
            label.Style = fontStyle.Length > 0 ? fontStyle : label.Style;
            if (!ran)
            {
                label.Text = key.Length > 0 ? Localization.Localize(key) : "";
            }

            ran = true;
        }

        /// <inheritdoc/>
        public override void GetFrom(Widget? graphic)
        {
            if (graphic is Label label)
            {
                (font, size, fontStyle) = (label.Font, (int)label.Size, label.Style);
            }
        }
    }
}
