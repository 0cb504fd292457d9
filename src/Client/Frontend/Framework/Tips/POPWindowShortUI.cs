using Sideline;

/// <summary>A short notice that hides itself when its motion ends.</summary>
public sealed class POPWindowShortUI : Component
{
    public Label txt_msg = null!;

    /// <summary>The motion that it plays whenever it is shown.</summary>
    public NamedTween htpotion = null!;

    /// <summary>Whether it is in use.</summary>
    public bool isActive;

    /// <summary>A notice that is not in use: another one after every <see cref="ShowOk"/>.</summary>
    public static POPWindowShortUI? instance => PopWindowShort.instance.GetShortUI();

    /// <summary>Shows words.</summary>
    public void ShowOk(string msg, bool isAbleClick = false)
    {
        Log.Info("shorUI: " + msg);
        isActive = true;
        Object.Active = true;
        txt_msg.Text = msg;
        htpotion.Restart();
    }

    /// <summary>Hides it and gives it back.</summary>
    public void Close()
    {
        isActive = false;
        Object.Active = false;
    }

    /// <inheritdoc/>
    protected override void OnCreated() => htpotion.Completed.Add(Close);
}
