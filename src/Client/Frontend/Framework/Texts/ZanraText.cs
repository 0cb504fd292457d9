using Sideline;

/// <summary>A label that keeps the size, in canvas units, that whoever set its text has measured.</summary>
public class ZanraText : Label
{
    public float RealHeight { get; set; }

    public float RealWidth { get; set; }
}
