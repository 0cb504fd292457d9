/// <summary>Leads its object past some markers, which it reads when it sets out for the first time.</summary>
public sealed class PathTween : MarkedPathTween
{
    public void Play()
    {
        if (Points.Count == 0)
        {
            GetPoints();
        }

        Follow(null);
    }
}
