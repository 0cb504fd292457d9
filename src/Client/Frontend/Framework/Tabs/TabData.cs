using Sideline;

/// <summary>One tab of a bar, with its two looks.</summary>
[TemplateRecord]
public sealed class TabData
{
    public SceneObject? tab;

    /// <summary>Its look while another is chosen.</summary>
    public SceneObject? BackGround;

    /// <summary>Its look while it is chosen.</summary>
    public SceneObject? CheckMark;
    public List<SceneObject> Contents = [];
    public SceneObject? Content;

    public void SetCheck(bool isShow)
    {
        CheckMark?.Active = isShow;
        BackGround?.Active = !isShow;
    }
}
