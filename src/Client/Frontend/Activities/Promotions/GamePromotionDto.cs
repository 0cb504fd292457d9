/// <summary>An offer.</summary>
public sealed class GamePromotionDto
{
    public int Id;

    /// <summary>1 when it is shown.</summary>
    public int Show;
    public int ShowId;
    public string Title = "";
    public string Icon = "";
}
