using Sideline;

/// <summary>
/// The window in which a new player chooses his name and his head. Its script does all but guard the length.
/// </summary>
public sealed class SetUserName : KoWINUIBehaviour
{
    // Sums of the letters' weights are not exact, and six ideographs must fit.
    private const float Slack = 0.001f;

    public static SetUserName? instance;

    public InputField NameInput = null!;

    /// <summary>Holds the heads.</summary>
    public SceneObject UIGrid = null!;

    /// <summary>What the heads are copies of.</summary>
    public HeadSelectSlot Slot = null!;

    private string inputValue = "";

    /// <summary>Keeps a name that is short enough, and else goes back to the last one that was.</summary>
    public void OnCheckNameInput(string text)
        => NameRoom.Keep(NameInput, text, ref inputValue, PublicGameData.SetName + Slack, CommonFunc.CheckInputString);

    /// <summary>Whether the player has typed more than fits, and has yet to see what is left of it.</summary>
    public bool WasCut() => NameRoom.WasCut(NameInput);

    /// <summary>Empties the field.</summary>
    public void OnClose() => NameInput.Text = "";

    /// <summary>He has mistyped his account's name, and wants none for this one.</summary>
    public void LogOut() => KoPOPWindowUI.LogOut();

    /// <inheritdoc/>
    protected override void OnCreated() => instance = this;

    /// <inheritdoc/>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        instance = ReferenceEquals(instance, this) ? null : instance;
    }
}
