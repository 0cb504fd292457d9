/*
 * Draws one frame of the scene into an off-screen canvas and passes that to the finishing pass.
 * Draw first settles what later steps read: canvas size, mood and lamp, bystanders, cast and
 * scenery. It then fills the shadow map and the card pictures before opening the canvas, since
 * they have targets of their own. Inside the canvas solid things write depth, while see-through
 * ones are only tested against it. DrawFigures and DrawOutlines take their cast as an argument,
 * because the pictures of bystanders and interface views use them too.
 */
using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Sideline.Platform;

/// <summary>
/// Draws the running scenes in flat tones: shadow map, outlines, scenery, floor, figures, see-through parts, glow, and a
/// finishing pass over the whole picture. The scenery has many pixels and few triangles, the figures the reverse: a
/// processor that draws fills the one while it prepares the other.
/// </summary>
internal sealed partial class ToonRenderer
{
    private const int ShadowMapSize = 1152;

    private static readonly Mood s_plainMood = new();

    private readonly RenderTexture2D _shadowMap = GpuResources.CreateShadowMap(ShadowMapSize);
    private readonly ShaderProgram _depth = ShaderFiles.Load("depth.vert", "depth.frag");
    /// <summary>
    /// The index is the PART that a program is compiled with, and DrawFigures uses the same index
    /// for the ranges in Seen.
    /// </summary>
    private readonly ShaderProgram[] _figureParts =
    [
        .. Enumerable.Range(0, FigureLook.MaxParts)
            .Select(part => ShaderFiles.Load("figure.vert", "figure.frag", $"#define PART {part}")),
    ];
    private readonly ShaderProgram _outlines = ShaderFiles.Load("outline.vert", "outline.frag");
    private readonly ShaderProgram _lit = ShaderFiles.Load("scenery.vert", "scenery.frag");
    private readonly ShaderProgram _painted = ShaderFiles.Load("painted.vert", "painted.frag");
    private readonly ShaderProgram _fence = ShaderFiles.Load("painted.vert", "mesh_fence.frag");
    private readonly ShaderProgram _crowd = ShaderFiles.Load("crowd.vert", "painted.frag");
    private readonly ShaderProgram _cards = ShaderFiles.Load("painted.vert", "card.frag");
    private readonly ShaderProgram _floor = ShaderFiles.Load("floor.vert", "floor.frag");
    private readonly ShaderProgram _floorPatch = ShaderFiles.Load("floor.vert", "floor_patch.frag");
    private readonly ShaderProgram _floorLight = ShaderFiles.Load("floor.vert", "floor_light.frag");
    private readonly FinishingPass _finish = new();
    private readonly FloorEffects _effects = new();
    private readonly AirEffects _air = new();
    private readonly Ghosts _ghosts = new();
    private readonly Cast _cast = new();
    private readonly Surroundings _surroundings = new();
    private RenderTexture2D _canvas;
    /// <summary>
    /// Null until the first Draw, where FollowMood finds any mood to be new and sets it; Draw
    /// relies on that when it reads the background.
    /// </summary>
    private Mood? _mood;
    /// <summary>
    /// Starts from the plain mood, so that DrawViews has a lamp to hand back even before the first
    /// Draw.
    /// </summary>
    private Lamp _lamp = new(s_plainMood.ToLight, s_plainMood.LitCentre);

    /// <summary>Draws into the window, between BeginDrawing and EndDrawing.</summary>
    public void Draw(Drawables drawables)
    {
        // Without a main camera the window turns black and everything loaded stays as it was; even
        // the scenery is not followed.
        if (Camera.Main is not { } eye)
        {
            ClearBackground(Raylib_cs.Color.Black);
            return;
        }

        FitCanvas();
        // Comes before the bystanders and the cast, which are both given the lamp that this may
        // replace.
        bool isMoodNew = FollowMood(drawables);
        PaintBystanders(drawables.Figures, eye);
        _cast.Gather(drawables.Figures, Viewpoint.Of(eye), _lamp, eye);
        // Follow stands on the left because it must run every frame; behind a true isMoodNew it
        // would be skipped. Either change makes the stored shadows on the floor wrong.
        if (_surroundings.Follow(drawables) || isMoodNew)
        {
            StoreFloorLight();
        }

        // Once a frame is enough: the shadow map, the outlines and the surfaces all draw from this
        // upload.
        foreach ((Figure _, FigureBody body) in _cast.Shown)
        {
            body.Mesh.Upload();
        }

        // Must follow StoreFloorLight, which fills the same map without the figures.
        DrawShadowMap(withFigures: true);
        PaintCards(eye.Transform.Position);
        BeginTextureMode(_canvas);
        ClearBackground(_mood!.Background.ToRaylib());
        // The camera aims through the middle of the screen, moved by the jolt: on a screen 1000
        // wide, a Jolt.X of 0.1 aims at 400 instead of 500, while the position stays. The fourth
        // value has two meanings in raylib: the height of the view for an orthographic camera,
        // here twice the half height, and the vertical angle in degrees for a perspective one.
        Camera3D camera = new(
            eye.Transform.Position,
            eye.Transform.Position
                + eye.Toward(new((0.5f - eye.Jolt.X) * Screen.Width, (0.5f + eye.Jolt.Y) * Screen.Height)),
            eye.Transform.Up,
            eye.OrthographicSize > 0 ? 2 * eye.OrthographicSize : eye.Opening * 180 / MathF.PI,
            eye.OrthographicSize > 0 ? CameraProjection.Orthographic : CameraProjection.Perspective);
        // DrawShadowMap has left its own planes behind, and BeginMode3D takes whatever is set when
        // it starts.
        Rlgl.SetClipPlanes(eye.Near, eye.Far);
        BeginMode3D(camera);
        Matrix4x4 viewProjection = Raymath.MatrixMultiply(Rlgl.GetMatrixModelview(), Rlgl.GetMatrixProjection());
        ScreenOverlay? overlay = eye.Get<ScreenOverlay>() is { IsRunning: true } running ? running : null;
        if (overlay is null)
        {
            // Whoever first looks into the shadow map waits for it. The lines need not, and take as long to prepare.
            DrawLines(camera.Position, viewProjection);
        }

        DrawScenery(camera.Position, viewProjection);
        // The overlay tints the scenery, fences and cards included, but not the figures. So the
        // see-through scenery is drawn early here, and the lines wait until the sheet is down.
        if (overlay is not null)
        {
            DrawSeeThroughScenery(camera.Position, viewProjection);
            DrawOverlay(overlay, eye);
            DrawLines(camera.Position, viewProjection);
        }

        Driver.StartDrawing();
        DrawCast(camera.Position, viewProjection);
        if (overlay is null)
        {
            // Fences and cards write no depth, so figures drawn after them would cover them even
            // from behind.
            DrawSeeThroughScenery(camera.Position, viewProjection);
        }

        DrawSeeThroughParts(drawables, eye, camera, viewProjection);
        EndMode3D();
        EndTextureMode();
        _finish.Draw(_canvas.Texture, eye.Blur);
    }

    /// <summary>
    /// The caller has already chosen the program and the blending; only texture and mesh change
    /// here.
    /// </summary>
    private static void DrawParts(List<Surroundings.Part> parts)
    {
        foreach (Surroundings.Part part in parts)
        {
            ShaderProgram.BindTexture(part.Texture);
            part.Mesh.Draw();
        }
    }

    /// <summary>A sheet across the view, far larger than the picture.</summary>
    private static void DrawOverlay(ScreenOverlay overlay, Camera eye)
    {
        // With Near at 0.1 and no orthographic size, the sheet stands 0.2 ahead and reaches 2 up
        // and 1 down, where a view of 60 degrees needs only about 0.12 each way.
        Vector3 middle = eye.Transform.Position + (eye.Transform.Forward * 2 * eye.Near);
        float size = 10 * (eye.Near + eye.OrthographicSize);
        (Vector3 right, Vector3 up) = (eye.Transform.Right * size, eye.Transform.Up * size);
        // Without the test the sheet covers near things too, and it writes no depth, so figures
        // drawn later are still hidden by the scenery before them.
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        DrawTriangle3D(
            middle + (2 * up),
            middle - up - (2 * right),
            middle - up + (2 * right),
            Fade(overlay.Color.ToRaylib(), overlay.Color.Alpha * overlay.Intensity));
        // DrawTriangle3D only queues the triangle, so it has to be sent while the states set above
        // still hold.
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthTest();
    }

    private void FitCanvas()
    {
        (int width, int height, _) = WindowPicture.Fit(Engine.Current.PictureHeight);
        if (_canvas.Texture.Width != width || _canvas.Texture.Height != height)
        {
            // The Id is 0 until the first canvas is made, when there is nothing to free.
            if (_canvas.Id != 0)
            {
                UnloadRenderTexture(_canvas);
            }

            _canvas = LoadRenderTexture(width, height);
            SetTextureFilter(_canvas.Texture, TextureFilter.Bilinear);
        }
    }

    private bool FollowMood(Drawables drawables)
    {
        Mood mood = drawables.Moods.Count > 0 ? drawables.Moods[^1] : s_plainMood;
        // Compared by reference: a mood altered in place is not taken up, only another object is.
        if (ReferenceEquals(mood, _mood))
        {
            return false;
        }

        _mood = mood;
        _lamp = new Lamp(mood.ToLight, mood.LitCentre);
        // The values stay in a program until they are set again, so once a mood is enough. A new
        // program that reads the mood has to join this list.
        foreach (ShaderProgram program in (ShaderProgram[])[.. _figureParts, _lit, _floor, _floorPatch, _floorLight])
        {
            program.SetMood(mood, _lamp);
        }

        return true;
    }

    /// <summary>The shadows of what never moves are kept in the floor's picture.</summary>
    private void StoreFloorLight()
    {
        DrawShadowMap(withFigures: false);
        ShaderProgram.BindShadowMap(_shadowMap.Depth.Id);
        _surroundings.Floor?.StoreLight(_floorLight);
    }

    /// <summary>Spread over frames where it is not urgent, so that no frame takes much longer: the oldest first.</summary>
    private void PaintCards(Vector3 eye)
    {
        SceneryCard? oldest = null;
        foreach (SceneryCard card in _surroundings.Cards)
        {
            // Above 1 a card is painted at once; at 1 it competes for the single place left in the
            // frame. With urgencies 2, 1 and 1, the first is painted and then the older of the
            // other two.
            int urgency = card.Urgency(eye);
            if (urgency > 1)
            {
                Paint(card);
            }
            else if (urgency > 0 && (oldest is null || card.PaintedAt < oldest.PaintedAt))
            {
                oldest = card;
            }
        }

        if (oldest is not null)
        {
            Paint(oldest);
        }

        void Paint(SceneryCard card)
        {
            // The crowd program shares its fragment shader with _painted, which is used with a
            // texture, so a neutral one replaces whatever was bound last.
            ShaderProgram.BindTexture(Rlgl.GetTextureIdDefault());
            card.Paint(_crowd, eye);
        }
    }

    private void DrawShadowMap(bool withFigures)
    {
        Rlgl.SetClipPlanes(1, 25);
        BeginTextureMode(_shadowMap);
        ClearBackground(Raylib_cs.Color.White);
        Rlgl.EnableDepthTest();
        _depth.Use(_lamp.Matrix, default);
        if (withFigures)
        {
            foreach ((Figure _, FigureBody body) in _cast.Shown)
            {
                body.Mesh.DrawSurface(body.Mesh.Lit);
            }
        }

        // Open or thin scenery has to throw a shadow whichever of its sides faces the lamp.
        Rlgl.DisableBackfaceCulling();
        foreach (Mesh mesh in _surroundings.ShadowCasters)
        {
            mesh.Draw();
        }

        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableDepthTest();
        ShaderProgram.Release();
        EndTextureMode();
    }

    /// <summary>Nothing here is see-through; blending all the same would cost a read of every pixel.</summary>
    private void DrawCast(Vector3 eye, in Matrix4x4 viewProjection)
    {
        Rlgl.DisableColorBlend();
        ShaderProgram.BindShadowMap(_shadowMap.Depth.Id);
        DrawFigures(_cast, eye, viewProjection);
        DrawBystanders(eye, viewProjection);
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
    }

    private void DrawLines(Vector3 eye, in Matrix4x4 viewProjection)
    {
        Rlgl.DisableColorBlend();
        DrawOutlines(_cast, eye, viewProjection);
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
    }

    private void DrawScenery(Vector3 eye, in Matrix4x4 viewProjection)
    {
        Rlgl.DisableColorBlend();
        ShaderProgram.BindShadowMap(_shadowMap.Depth.Id);
        _lit.Use(viewProjection, eye);
        DrawParts(_surroundings.Lit);
        DrawFloor(eye, viewProjection);
        // DrawFloor puts other programs into use, so this one can only be chosen after it.
        _painted.Use(viewProjection, eye);
        DrawParts(_surroundings.Painted);
        ShaderProgram.Release();
        Rlgl.EnableColorBlend();
    }

    private void DrawFloor(Vector3 eye, in Matrix4x4 viewProjection)
    {
        if (_surroundings.Floor is not { } floor)
        {
            return;
        }

        _floorPatch.Use(viewProjection, eye);
        // The light stored in the floor was made without figures, so their shadows come from these
        // patches, one for the Shadow of each shown mesh.
        foreach ((Figure _, FigureBody body) in _cast.Shown)
        {
            floor.DrawPatch(_floorPatch, body.Mesh.Shadow);
        }

        _floor.Use(viewProjection, eye);
        floor.Draw(_floor);
    }

    /// <summary>One shader a part: a software renderer would run every branch of a common one.</summary>
    private void DrawFigures(Cast cast, Vector3 eye, in Matrix4x4 viewProjection)
    {
        for (int part = 0; part < _figureParts.Length; part++)
        {
            _figureParts[part].Use(viewProjection, eye);
            foreach ((Figure figure, FigureBody body) in cast.Shown)
            {
                IndexRange seen = body.Mesh.Seen[part];
                // A part that is out of sight costs neither a change of look and texture nor a
                // draw.
                if (seen.Count > 0)
                {
                    _figureParts[part].SetLook(body.Look, figure.Tint, figure.Grey);
                    ShaderProgram.BindTexture(body.Decals);
                    body.Mesh.DrawSurface(seen);
                }
            }
        }
    }

    private void DrawOutlines(Cast cast, Vector3 eye, in Matrix4x4 viewProjection)
    {
        // Culling is a state shared by all passes; it is switched back on below for the surfaces
        // that follow.
        Rlgl.DisableBackfaceCulling();
        _outlines.Use(viewProjection, eye);
        foreach ((Figure figure, FigureBody body) in cast.Shown)
        {
            if (figure.HasOutline)
            {
                _outlines.SetLook(body.Look, figure.Tint);
                body.Mesh.DrawOutline();
            }
        }

        Rlgl.EnableBackfaceCulling();
    }

    private void DrawSeeThroughScenery(Vector3 eye, in Matrix4x4 viewProjection)
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        BeginBlendMode(BlendMode.Alpha);
        _fence.Use(viewProjection, eye);
        DrawParts(_surroundings.Fences);
        // This mode adds the source as it is and dims only what lies behind: 0.4 at alpha 0.5 over
        // 0.6 gives 0.4 + 0.3 = 0.7. Alpha mode would halve the source as well and give 0.5.
        BeginBlendMode(BlendMode.AlphaPremultiply);
        _cards.Use(viewProjection, eye);
        foreach (SceneryCard card in _surroundings.Cards)
        {
            card.Draw();
        }

        ShaderProgram.Release();
        EndBlendMode();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    private void DrawSeeThroughParts(Drawables drawables, Camera eye, Camera3D camera, in Matrix4x4 viewProjection)
    {
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        _effects.DrawOnFloor(_cast.Shown, _bystanders, drawables.Patches, drawables.Rings);
        PrimitiveDrawing.Draw(drawables.Primitives);
        // Sends what rlgl has queued so far, so that it lies beneath the ghosts and the air
        // effects.
        Rlgl.DrawRenderBatchActive();
        _ghosts.Draw(drawables.Afterimages, _cast, Viewpoint.Of(eye), _lamp, viewProjection);
        _air.DrawRibbons(drawables.Ribbons, eye);
        _air.DrawBillboards(drawables.Billboards, eye, wantsLight: false);
        _air.DrawMeshes(drawables.Meshes, eye);
        _air.DrawParticles(drawables.Particles, AirEffects.Facing(eye), eye, wantsLight: false);
        // Light is added after everything that covers; the other way round, smoke drawn later
        // would dim it.
        BeginBlendMode(BlendMode.Additive);
        _air.DrawBillboards(drawables.Billboards, eye, wantsLight: true);
        _air.DrawParticles(drawables.Particles, AirEffects.Facing(eye), eye, wantsLight: true);
        _effects.DrawLight(drawables.Glows, camera);
        _effects.DrawLamps(drawables.Lights, camera);
        EndBlendMode();
        // Clearing obeys the depth mask too, so if it stayed off, the next targets would keep
        // their old depth.
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }
}
