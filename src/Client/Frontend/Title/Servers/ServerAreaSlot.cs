using Sideline;

/// <summary>The tab of one block of servers.</summary>
[Patchable]
public sealed class ServerAreaSlot : ScrollableCell
{
    public Label areaText = null!;

    /// <summary>What is seen while it is chosen.</summary>
    public SceneObject check = null!;

    /// <summary>What is seen while it is not.</summary>
    public SceneObject title = null!;

    /// <summary>Shows the area's name.</summary>
    public void Init(string name) => areaText.Text = name;

    /// <summary>It, as one tab among others.</summary>
    public TabData AddTabData() => new() { tab = Object, CheckMark = check, BackGround = title };
}
