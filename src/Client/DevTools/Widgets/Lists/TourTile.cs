using Sideline;

/// <summary>The numbered card that all lists of the widgets' scene are filled with.</summary>
public sealed class TourTile : Component
{
    private static readonly string[] s_styles = ["card-rose", "card-gold", "card-teal", "card"];
    private static readonly string[] s_icons = ["ball", "trophy", "shoe", "gem", "jersey", "medal", "gift"];

    public Panel Back = null!;
    public Icon Picture = null!;
    public Label Words = null!;
    public SceneObject Picked = null!;

    /// <summary>The number that it shows from the start.</summary>
    public int Number;

    public void Show(int number)
    {
        Number = number;
        (Back.Style, Picture.Id) = (s_styles[number % s_styles.Length], s_icons[number % s_icons.Length]);
        Words.Text = $"{number}";
    }

    public void Pick(bool isPicked) => Picked.Active = isPicked;

    /// <inheritdoc/>
    protected override void OnCreated() => Show(Number);
}
