using System.Numerics;
using Sideline;

/// <summary>Lets the picture of the billboard beside it run across it.</summary>
public sealed class FxUvAnimation : Component
{
    public float fTilingX = 1;
    public float fTilingY = 1;
    public float fStartOffsetX;
    public float fStartOffsetY;

    // Pictures a second; with a duration, pictures a frame where the curve is 1.
    public float fScrollSpeedX;
    public float fScrollSpeedY;

    /// <summary>The seconds of the curve, from the game's start. With 0 it runs evenly; with less, never.</summary>
    public float fDurationTime;

    public Curve scrollCurve = Curve.Line(0, 0, 1, 1);

    private Vector2 _offset;
    private bool _isEnable = true;

    /// <summary>Whether it runs; without, the component switches itself off in its next frame.</summary>
    public bool isEnable
    {
        get => _isEnable;
        set
        {
            _isEnable = value;
            Enabled |= value;
        }
    }

    /// <summary>Moves the picture on by one frame.</summary>
    public void UpdateFrame()
    {
        if (fDurationTime >= 0)
        {
            float pace = fDurationTime == 0 ? Time.Delta : scrollCurve.At((float)Time.Now / fDurationTime);
            _offset += new Vector2(fScrollSpeedX, fScrollSpeedY) * pace;
            Get<Billboard>()?.Offset = new Vector2(fStartOffsetX, fStartOffsetY) + _offset;
        }
    }

    protected override void OnCreated() => Get<Billboard>()?.Tiles = new Vector2(fTilingX, fTilingY);

    protected override void OnFrame()
    {
        Enabled = _isEnable;
        if (_isEnable)
        {
            UpdateFrame();
        }
    }
}
