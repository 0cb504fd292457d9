using Sideline;

/// <summary>A place in a ranking: a medal for each of the first three, a number for others, a dash for none.</summary>
public sealed class RankBadge : Component
{
    /// <summary>The medals, from the best.</summary>
    public SceneObject[] Medals = [];
    public Label Number = null!;

    public void Show(int rank)
    {
        foreach ((int place, SceneObject medal) in Medals.Index())
        {
            medal.Active = rank == place + 1;
        }

        Number.Text = rank == 0 ? "–" : rank > Medals.Length ? $"{rank}" : "";
    }
}
