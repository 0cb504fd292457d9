using System.Globalization;
using System.Text;
using Sideline;

/// <summary>Lists values on the screen, and beside the things that they belong to.</summary>
public sealed class DebugText : Singleton<DebugText>
{
    private readonly OrderedDictionary<string, string> screenTexts = [];
    private readonly StringBuilder _text = new();

    /// <summary>Shows the list.</summary>
    public Label? screen;

    /// <summary>The text beside a thing.</summary>
    public Template? componentDebugTextPrefab;

    /// <summary>Adds a value to the screen's list or replaces that of the same name.</summary>
    public void _Screen(string key, object? val)
        => screenTexts[key] = val is float number
            ? number.ToString("f3", CultureInfo.InvariantCulture)
            : val?.ToString() ?? "";

    /// <summary>The text beside a thing, made when there is none.</summary>
    public ComponentDebugText? GetComponentDebugText(Transform transform)
        => ComponentDebugText.Beside(transform, Object, componentDebugTextPrefab);

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (screen == null)
        {
            return;
        }

        _text.Clear();
        foreach ((string key, string text) in screenTexts)
        {
            _text.Append(key).Append(": ").Append(text).Append('\n');
        }

        screen.Text = Markup.Plain(_text.ToString());
    }
}
