using System.Numerics;
using Sideline;

/// <summary>Repeats the picture beside it, so that each of its pixels is one of the screen at any size.</summary>
public sealed class TiledImage : Component
{
    protected override void OnLateFrame()
    {
        if (Get<PictureView>() is { Picture: { } picture } view && Canvas.Of(Object) is { } canvas)
        {
            canvas.LayOut();
            view.Tiles = new Vector2(view.Box.W / picture.Width, view.Box.H / picture.Height) * canvas.PixelsPerUnit;
        }
    }
}
