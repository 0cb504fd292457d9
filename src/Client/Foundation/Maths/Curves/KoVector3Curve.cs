/// <summary>The curve of the lobby's characters, which has its curves from the beginning.</summary>
public class KoVector3Curve : Vector3Curve
{
    /// <summary>Begins without keys.</summary>
    public KoVector3Curve()
    {
        ClearKeys();
    }
}
