using Sideline;

/// <summary>Chooses the picture behind the lobby's screens.</summary>
[StandIn("the results have no background of their own")]
public sealed class ZanraGameImageBGLoader : Component
{
    /// <summary>The one in the scene, or none.</summary>
    public static ZanraGameImageBGLoader? instance { get => field.OrNull(); set; }

    /// <summary>Shows the picture that belongs to the present screen.</summary>
    public void SetBG()
    {
    }
}
