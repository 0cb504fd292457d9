using Sideline;

/// <summary>Shows a developer the last error, wherever he is in the game. Before the first there is only its sign.</summary>
public sealed class ErrorPanel : Component
{
    /// <summary>Holds the text.</summary>
    public SceneObject Page = null!;

    public Label Words = null!;

    /// <summary>Holds the commands, which are of no use before the first error.</summary>
    public SceneObject Commands = null!;

    /// <summary>Shows a text, or with none the sign alone.</summary>
    public void Show(string text)
    {
        Commands.Active = true;
        Page.Active = text.Length > 0;
        Words.Text = Markup.Plain(text);
    }

    public void Switch() => TypeDebugManager.instance.Switch();

    public void Save() => TypeDebugManager.instance.Save();
}
