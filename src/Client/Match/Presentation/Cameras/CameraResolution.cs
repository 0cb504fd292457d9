using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// Has the court drawn with fewer lines than a large screen has. The window keeps its size, and the interface stays
/// sharp. By <see cref="Define.USE_SET_SCREEN_RESOLUTION"/> either the screen's shape decides, or whoever calls
/// <see cref="SetResolutionHeight"/>.
/// </summary>
public partial class CameraResolution : Component
{
    /// <summary>The layers that the main camera keeps while a helper shows the others.</summary>
    public LayerMask m_KeepOriCullingMask;

    /// <summary>The screen that <see cref="Sideline.Engine.PictureHeight"/> was chosen for.</summary>
    private static Rect rect;

    private Camera? m_HelpCamera;
    private bool m_UseHelpCamera;
    private bool m_Inited;
    private LayerMask m_OriCullingMask = LayerMask.All;
    private int m_OriScreenWidth;
    private int m_OriScreenHeight;

    /// <summary>The width of the picture in use, in pixels.</summary>
    public int m_CurrentScreenWidth { get; private set; }

    /// <summary>The height of the picture in use, in pixels.</summary>
    public int m_CurrentScreenHeight { get; private set; }

    public bool CameraEnable
    {
        get => m_OriCamera.Enabled;
        set => m_OriCamera.Enabled = value;
    }

    /// <summary>All that the view shows, whichever of the two cameras shows it.</summary>
    public LayerMask CullingMask
    {
        get => m_OriCullingMask;
        set
        {
            m_OriCullingMask = value;
            m_OriCamera.CullingMask = m_UseHelpCamera ? value & m_KeepOriCullingMask : value;
            m_HelpCamera?.CullingMask = value & ~m_KeepOriCullingMask;
        }
    }

    private static bool isInitialized => rect != default;

    private static bool isOversize => isInitialized && rect.FixedHeight != rect.Height;

    private Camera m_OriCamera => Get<Camera>() ?? throw new InvalidOperationException($"{Object} has no camera.");

    public void Init()
    {
        if (m_Inited)
        {
            return;
        }

        m_Inited = true;
        m_OriCullingMask = m_OriCamera.CullingMask;
        m_OriScreenWidth = m_CurrentScreenWidth = (int)Screen.Width;
        m_OriScreenHeight = m_CurrentScreenHeight = (int)Screen.Height;
    }

    /// <summary>Draws with so many lines; with all that the screen has for more, or for less than one.</summary>
    public void SetResolutionHeight(int height)
    {
        int lines = height <= 0 || height > m_OriScreenHeight ? m_OriScreenHeight : height;
        if (!m_Inited || lines == m_CurrentScreenHeight)
        {
            return;
        }

        ClearRenderTarget();
        m_CurrentScreenWidth = lines * m_OriScreenWidth / m_OriScreenHeight;
        m_CurrentScreenHeight = lines;
        m_UseHelpCamera = lines != m_OriScreenHeight;
        if (!m_UseHelpCamera)
        {
            EnableMainCamera();
            return;
        }

        CreateHelpCamera();
        CreateRenderTarget();
        DisableMainCamera();
    }

    /// <summary>Fills a picture of any size with what is shown now. Without a window it stays as it is.</summary>
    public void RenderToTexture(Picture texture)
    {
        if (Sideline.Engine.Current.ScreenReader?.Invoke() is not { } screen)
        {
            return;
        }

        for (int y = 0; y < texture.Height; y++)
        {
            int row = y * screen.Height / texture.Height * screen.Width;
            for (int x = 0; x < texture.Width; x++)
            {
                texture.Pixels[(y * texture.Width) + x] = screen.Pixels[row + (x * screen.Width / texture.Width)];
            }
        }
    }

    public void EnableMainCamera() => m_OriCamera.CullingMask = m_OriCullingMask;

    /// <summary>Leaves the main camera only the layers that it keeps.</summary>
    public void DisableMainCamera() => m_OriCamera.CullingMask = m_OriCullingMask & m_KeepOriCullingMask;

    public void CreateHelpCamera()
    {
        if (m_HelpCamera is not null)
        {
            return;
        }

        Camera main = m_OriCamera;
        m_HelpCamera = new SceneObject("HelpCamera", Object).Add<Camera>(helper =>
        {
            helper.Enabled = false;
            helper.CullingMask = m_OriCullingMask & ~m_KeepOriCullingMask;
            helper.Order = main.Order - 1;
            (helper.Near, helper.Far) = (main.Near, main.Far);
            (helper.FieldOfView, helper.OrthographicSize) = (main.FieldOfView, main.OrthographicSize);
        });
        main.Companions.Add(m_HelpCamera);
    }

    public void CreateRenderTarget() => Sideline.Engine.Current.PictureHeight = m_CurrentScreenHeight;

    public void ClearRenderTarget() => Sideline.Engine.Current.PictureHeight = null;

    protected override void OnStart()
    {
        if (!Define.USE_SET_SCREEN_RESOLUTION)
        {
            Init();
            if (OperatingSystem.IsAndroid() || OperatingSystem.IsIOS())
            {
                SetResolutionHeight(Screen.Height < 1080 ? 720 : 1080);
            }

            return;
        }

        FollowScreen();
    }

    protected override void OnFrame()
    {
        // The player may fill the screen, or leave it, at any time.
        if (Define.USE_SET_SCREEN_RESOLUTION && rect != Rect.OfScreen)
        {
            FollowScreen();
        }
    }

    protected override void OnDestroyed() => ClearRenderTarget();

    private static void FollowScreen()
    {
        rect = Rect.OfScreen;
        Sideline.Engine.Current.PictureHeight = isOversize ? rect.FixedHeight : null;
    }

    /// <summary>A screen's size in pixels, and the size that a match is drawn with on it.</summary>
    public readonly record struct Rect(int Width, int Height)
    {
        public static Rect OfScreen => new((int)Screen.Width, (int)Screen.Height);

        public float RatioWidth => Width / Divisor;

        public float RatioHeight => Height / Divisor;

        public int FixedWidth => Fixed.Width;

        public int FixedHeight => Fixed.Height;

        private int Divisor => Math.Max(1, (int)BigInteger.GreatestCommonDivisor(Width, Height));

        private (int Width, int Height) Fixed => (RatioWidth, RatioHeight, Height) switch
        {
            (4, 3, > 1050) => (1400, 1050),
            (5, 4, > 1024) => (1280, 1024),
            (16, 9, > 1080) => (1920, 1080),
            (8, 5, > 1050) => (1680, 1050),
            _ => (Width, Height),
        };
    }
}
