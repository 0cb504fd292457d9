/*
 * Paints the figures of each interface view into a picture that hangs on the view as its Painting.
 * DrawViews first frees the pictures of views that have stopped, then redraws moving views on each
 * call and still ones when their change number differs. For each, PictureOf provides a target of
 * the right size and DrawView gathers the cast, fills a small shadow map and draws. The figure
 * shaders are shared with the scene, so they get the studio light before the first view and the
 * scene's light back after the last.
 */
using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Sideline.Platform;

/// <content>The figures that the interface shows, each view into a picture of its own.</content>
internal sealed partial class ToonRenderer
{
    // From so far away a figure keeps its proportions, from the shoes to the hair.
    private const float ViewDistance = 7;
    private const float ViewRise = 0.7f;
    private const int LargestView = 2048;

    private static readonly Mood s_studio =
        new() { ToLight = new(-0.5f, 0.62f, -0.75f), Shade = new(0.46f, 0.42f, 0.68f) };
    private static readonly Lamp s_studioLamp = new(s_studio.ToLight, Vector3.UnitY, litArea: 4.5f);

    private readonly RenderTexture2D _viewShadowMap = GpuResources.CreateShadowMap(512);
    private readonly List<FigureView> _views = [];

    /// <summary>Brings the pictures of the views up to date, for the interface to paint.</summary>
    public void DrawViews(List<FigureView> views)
    {
        for (int i = _views.Count - 1; i >= 0; i--)
        {
            if (!_views[i].IsRunning)
            {
                (_views[i].Painting as FigurePicture)?.Dispose();
                // Without a painting the view counts as new in PictureOf, which enters it in the
                // list again should it return.
                _views[i].Painting = null;
                _views.RemoveAt(i);
            }
        }

        bool hasDrawn = false;
        foreach (FigureView view in views)
        {
            if (view.Figures is { } figures && PictureOf(view) is { } picture
                && (!view.IsStill || picture.Changes != view.Changes))
            {
                if (!hasDrawn)
                {
                    LightFigures(s_studio, s_studioLamp);
                }

                hasDrawn = true;
                DrawView(view, figures, picture);
                if (view.IsStill)
                {
                    // The canvas may have kept a painting of it from before its figures had a pose.
                    Canvas.Touch(view, isLaidOut: true);
                }

                // While the cast is not whole the two numbers stay different, so a still view is
                // drawn again on the next call.
                if (picture.Cast.IsWhole)
                {
                    picture.Changes = view.Changes;
                }
            }
        }

        if (hasDrawn)
        {
            // FollowMood sets the light only when the mood changes, so the scene would otherwise
            // keep the studio light. Before the first Draw there is no mood yet, hence the plain
            // one.
            LightFigures(_mood ?? s_plainMood, _lamp);
        }
    }

    /// <summary>Twice as large as it is seen, which smooths its edges.</summary>
    private FigurePicture? PictureOf(FigureView view)
    {
        if (Canvas.Of(view.Object) is not { } canvas)
        {
            return null;
        }

        canvas.LayOut();
        Box box = view.Box;
        // With a window and a canvas both 1080 high, a box of 300 by 400 gets scale 2 and a
        // picture of 600 by 800, while one of 2048 by 1024 is held to scale 1 by LargestView. An
        // empty box divides to infinity, which Min passes over, and ends as a single pixel.
        float scale = MathF.Min(2 * GetRenderHeight() / canvas.Height, LargestView / MathF.Max(box.W, box.H));
        (int width, int height) = (Math.Max(1, (int)(box.W * scale)), Math.Max(1, (int)(box.H * scale)));
        FigurePicture? picture = view.Painting as FigurePicture;
        if (picture is null)
        {
            // Entered once, when it has no picture yet; a mere change of size replaces the picture
            // of a view already listed.
            _views.Add(view);
        }

        if (picture?.Fits(width, height) != true)
        {
            picture?.Dispose();
            view.Painting = picture = new FigurePicture(width, height);
        }

        return picture;
    }

    private void LightFigures(Mood mood, Lamp lamp)
    {
        foreach (ShaderProgram program in _figureParts)
        {
            program.SetMood(mood, lamp);
        }
    }

    private void DrawView(FigureView view, List<Figure> figures, FigurePicture picture)
    {
        Texture2D paper = picture.Target.Texture;
        (float height, float span) = view.Frame((float)paper.Width / paper.Height);
        Vector3 middle = new(0, height, 0);
        Vector3 eye = middle + new Vector3(0, ViewRise, -ViewDistance);
        // The camera wants the full vertical angle in degrees: a span of 2 at distance 7 gives
        // about 16.3.
        float opening = 2 * MathF.Atan(span / 2 / ViewDistance) * 180 / MathF.PI;
        // One and a half times the size of a pixel at one metre: span 2 on 800 lines gives 1.5 * 2
        // / 7 / 800, about 0.00054.
        float pixel = 1.5f * span / ViewDistance / paper.Height;
        picture.Cast.Gather(figures, new Viewpoint(eye, pixel), s_studioLamp);
        // Has to come before the picture is opened, as it draws into a target of its own and ends
        // texture mode. It also uploads the meshes that DrawAlone needs.
        DrawViewShadows(picture.Cast, view.HasShadows);

        BeginTextureMode(picture.Target);
        ClearBackground(Raylib_cs.Color.Blank);
        // From 3 to 13 with the figures at about 7. BeginMode3D reads these planes when it builds
        // the projection, so they must be set first.
        Rlgl.SetClipPlanes(ViewDistance - 4, ViewDistance + 6);
        BeginMode3D(new Camera3D(eye, middle, Vector3.UnitY, opening, CameraProjection.Perspective));
        Matrix4x4 viewProjection = Raymath.MatrixMultiply(Rlgl.GetMatrixModelview(), Rlgl.GetMatrixProjection());
        DrawAlone(picture.Cast, eye, viewProjection, _viewShadowMap);
        if (view is { IsStill: false, Particles: { Count: > 0 } particles })
        {
            DrawParticlesAlone(particles, Vector3.Normalize(middle - eye));
        }

        EndMode3D();
        EndTextureMode();
        if (view.IsStill)
        {
            picture.Cast.Clear();
        }
    }

    /// <summary>Draws figures into a picture that holds nothing else.</summary>
    private void DrawAlone(Cast cast, Vector3 eye, in Matrix4x4 viewProjection, RenderTexture2D shadowMap)
    {
        // The ground is clear, so colours and alpha must be written as they are and not mixed with
        // it.
        Rlgl.DisableColorBlend();
        ShaderProgram.BindShadowMap(shadowMap.Depth.Id);
        DrawFigures(cast, eye, viewProjection);
        DrawOutlines(cast, eye, viewProjection);
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
    }

    /// <summary>
    /// Draws particles into a picture with clear ground. What covers also makes the picture less clear, as much as it is
    /// seen, or it would be lost where there is no figure behind it.
    /// </summary>
    private void DrawParticlesAlone(List<ParticleSystem> particles, Vector3 forward)
    {
        (Vector3, Vector3) facing = (Vector3.UnitX, Vector3.Cross(forward, Vector3.UnitX));
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        // On clear ground a particle of alpha 0.5 leaves alpha 0.5; over a solid figure it leaves
        // 0.5 + 1 * 0.5 = 1. Ordinary blending would square it to 0.25 on clear ground. The
        // factors must be set before the mode that uses them begins.
        Rlgl.SetBlendFactorsSeparate(
            Rlgl.SRC_ALPHA, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.ONE, Rlgl.ONE_MINUS_SRC_ALPHA, Rlgl.FUNC_ADD, Rlgl.FUNC_ADD);
        BeginBlendMode(BlendMode.CustomSeparate);
        _air.DrawParticles(particles, facing, null, wantsLight: false);
        BeginBlendMode(BlendMode.Additive);
        _air.DrawParticles(particles, facing, null, wantsLight: true);
        EndBlendMode();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    private void DrawViewShadows(Cast cast, bool areThrown)
    {
        BeginTextureMode(_viewShadowMap);
        // Without thrown shadows the map stays blank, which also removes those of the view drawn
        // before.
        ClearBackground(Raylib_cs.Color.White);
        Rlgl.EnableDepthTest();
        _depth.Use(s_studioLamp.Matrix, default);
        foreach ((Figure _, FigureBody body) in cast.Shown)
        {
            // Needed even when no shadow is thrown, because the view draws these meshes next
            // without uploading them.
            body.Mesh.Upload();
            if (areThrown)
            {
                body.Mesh.DrawSurface(body.Mesh.Lit);
            }
        }

        Rlgl.DisableDepthTest();
        ShaderProgram.Release();
        EndTextureMode();
    }
}
