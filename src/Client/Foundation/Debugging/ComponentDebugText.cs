using System.Numerics;
using System.Text;
using Sideline;

/// <summary>A label beside something in the scene that lists values of it.</summary>
public sealed class ComponentDebugText : Component
{
    private readonly OrderedDictionary<string, object> values = [];
    private readonly StringBuilder _text = new();
    private Label? ui;

    /// <summary>What it stands beside; the text ends with it.</summary>
    public Transform? component;

    /// <summary>
    /// The text beside a thing among those below an overlay, which gets one if it has none; none without a template.
    /// </summary>
    public static ComponentDebugText? Beside(Transform component, SceneObject overlay, Template? template)
        => overlay.GetAllInChildren<ComponentDebugText>(inactiveToo: true).FindLast(text => text.component == component)
            ?? template?.Copy<ComponentDebugText>(overlay, text => text.component = component);

    /// <summary>Adds a value or replaces that of the same name.</summary>
    public void Value(string valueName, object? value)
    {
        if (value is null)
        {
            Log.Warning("Debug Component Value is Null when name is " + valueName);
        }

        values[valueName] = value ?? "null";
    }

    /// <summary>Takes the value of this name off the list.</summary>
    public void Remove(string valueName) => values.Remove(valueName);

    /// <summary>Takes all values off the list.</summary>
    public void Clear() => values.Clear();

    /// <inheritdoc/>
    protected override void OnCreated() => ui = Object.GetInChildren<Label>(inactiveToo: true);

    /// <inheritdoc/>
    protected override void OnFixedStep()
    {
        if (component == null)
        {
            Object.Destroy();
            return;
        }

        if (Camera.Main is not { } camera)
        {
            return;
        }

        if (Get<Place>() is { } place && Canvas.Of(Object) is { } canvas)
        {
            Vector3 seen = camera.ToScreen(component.Position);
            Vector2 point = canvas.ToCanvas(new Vector2(seen.X, seen.Y));
            (place.X, place.Y) = (new Extent(0, point.X), new Extent(0, point.Y));
        }

        _text.Clear();
        foreach ((string name, object value) in values)
        {
            _text.Append(name).Append(':').Append(value).Append('\n');
        }

        ui.OrNull()?.Text = Markup.Plain(_text.ToString().Trim());
    }
}
