/*
 * Paints distant figures into pictures of their own and shows these on flat sheets in the scene.
 * PaintBystanders drops cards that no longer suit, adds missing ones and repaints a few;
 * DrawBystanders places the pictures while the cast is drawn. Painting borrows _cast for a single
 * figure at a time, so it has to be done before the frame gathers its own cast.
 */
using System.Numerics;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Sideline.Platform;

/// <content>Distant bystanders as kept pictures, which throw no shadow and take turns in being painted.</content>
internal sealed partial class ToonRenderer
{
    // In seconds. Only a new card, or one after frames that were not drawn, gets so old.
    private const double OldestPicture = 0.7;

    private readonly RenderTexture2D _noShadows = EmptyShadowMap();
    private readonly ShaderProgram _cutout = ShaderFiles.Load("painted.vert", "cutout.frag");
    private readonly Mesh _sheet = FigureCard.MakeSheet();
    private readonly List<FigureCard> _bystanders = [];
    private int _bystanderInTurn;

    private static RenderTexture2D EmptyShadowMap()
    {
        RenderTexture2D map = GpuResources.CreateShadowMap(256);
        BeginTextureMode(map);
        // Clearing also sets the depth to the far end, so a lookup in this map finds nothing that
        // stands before the light.
        ClearBackground(Raylib_cs.Color.White);
        EndTextureMode();
        return map;
    }

    private void PaintBystanders(List<Figure> figures, Camera eye)
    {
        Viewpoint view = Viewpoint.Of(eye);
        // Runs backwards, so that RemoveAt moves only entries that were already checked.
        for (int i = _bystanders.Count - 1; i >= 0; i--)
        {
            if (!_bystanders[i].Figure.IsRunning || !IsOnCard(_bystanders[i].Figure))
            {
                _bystanders[i].Dispose();
                _bystanders.RemoveAt(i);
            }
        }

        foreach (Figure figure in figures)
        {
            if (IsOnCard(figure) && !HasCard(figure))
            {
                _bystanders.Add(new FigureCard(figure));
            }
        }

        // With 3 cards the turn goes 0, 1, 2, 0. Math.Max avoids a remainder by zero when there
        // are none.
        _bystanderInTurn = (_bystanderInTurn + 1) % Math.Max(1, _bystanders.Count);
        for (int i = 0; i < _bystanders.Count; i++)
        {
            if (i == _bystanderInTurn || Time.Now - _bystanders[i].PaintedAt > OldestPicture)
            {
                Paint(_bystanders[i], view);
            }
        }

        bool IsOnCard(Figure figure) => FigureCard.Suits(figure, view) && eye.Sees(figure);
    }

    private bool HasCard(Figure figure)
    {
        foreach (FigureCard card in _bystanders)
        {
            if (card.Figure == figure)
            {
                return true;
            }
        }

        return false;
    }

    private void Paint(FigureCard card, Viewpoint view)
    {
        card.PaintedAt = Time.Now;
        _cast.SingleOut(card.Figure, view, _lamp);
        _cast.Shown.ForEach(static shown => shown.Body.Mesh.Upload());
        BeginTextureMode(card.Picture);
        ClearBackground(Raylib_cs.Color.Blank);
        // BeginMode3D would switch this on, but it is not used here, as the card supplies its own
        // matrix.
        Rlgl.EnableDepthTest();
        DrawAlone(_cast, view.Eye, card.LookThroughSheet(view.Eye), _noShadows);
        Rlgl.DisableDepthTest();
        EndTextureMode();
    }

    private void DrawBystanders(Vector3 eye, in Matrix4x4 viewProjection)
    {
        foreach (FigureCard card in _bystanders)
        {
            // One mesh serves all cards; only the matrix and the picture differ.
            _cutout.Use(viewProjection * card.PlaceOfSheet(eye), eye);
            ShaderProgram.BindTexture(card.Picture.Texture.Id);
            _sheet.Draw();
        }
    }
}
