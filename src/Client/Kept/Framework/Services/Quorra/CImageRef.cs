using Sideline;

namespace Quorra;

/// <summary>Settings of an image, kept for scripts.</summary>
public class CImageRef : CComponentRef
{
    public Drawing? m_Sprite;
    public string m_Path = "";
    public Color m_Color = Color.White;
    public Material? m_Mat;
    public bool m_RayCastTarget;

    /// <summary>Whole 0, stretched between borders 1, tiled 2, filled 3.</summary>
    public int m_ImageType;

    public bool m_FillCenter;
}
