using System.Globalization;
using System.Text;
using Sideline;

/// <summary>A label that lists values by name.</summary>
public sealed class KeyValueDebugText : Component
{
    private readonly OrderedDictionary<object, object?> dict = [];
    private Label? ui;

    /// <summary>Adds a value or replaces that of the same name.</summary>
    public void Add(object key, object? value)
    {
        dict[key] = value;
        StringBuilder text = new();
        foreach ((object name, object? shown) in dict)
        {
            string format = shown is float or double ? "{0}:{1:f3}\n" : "{0}:{1}\n";
            text.AppendFormat(CultureInfo.InvariantCulture, format, name, shown);
        }

        ui.OrNull()?.Text = Markup.Plain(text.ToString().Trim());
    }

    /// <inheritdoc/>
    protected override void OnCreated() => ui = Get<Label>();
}
