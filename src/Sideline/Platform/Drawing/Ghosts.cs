using System.Numerics;

namespace Sideline.Platform;

/// <summary>
/// Draws afterimages. One that follows its figure is that figure's mesh once more; a frozen one is a coarse mesh that
/// is bent once, and lent to the next when it has faded.
/// </summary>
internal sealed class Ghosts
{
    private const int MostSpare = 12;

    private readonly ShaderProgram _shader = ShaderFiles.Load("ghost.vert", "ghost.frag");
    private readonly List<(Afterimage Image, FigureModel Model, FigureMesh Mesh)> _lent = [];
    private readonly List<(FigureModel Model, FigureMesh Mesh)> _spare = [];

    public void Draw(List<Afterimage> images, Cast cast, Viewpoint view, Lamp lamp, in Matrix4x4 viewProjection)
    {
        TakeBack();
        foreach (Afterimage image in images)
        {
            if (cast.ShownBodyOf(image.Figure) is not { } body)
            {
                continue;
            }

            FigureMesh mesh = image.Bones is { } bones ? Frozen(image, bones, body.Model, view, lamp) : body.Mesh;
            _shader.Use(viewProjection, view.Eye);
            _shader.SetGhost(image.Color.Fade(image.Opacity), image.Rim.Fade(image.Opacity), image.Offset);
            mesh.DrawSurface(mesh.AllSeen);
        }

        ShaderProgram.Release();
    }

    private FigureMesh Frozen(Afterimage image, Matrix4x4[] bones, FigureModel model, Viewpoint view, Lamp lamp)
    {
        FigureMesh? mesh = null;
        foreach ((Afterimage Image, FigureModel Model, FigureMesh Mesh) loan in _lent)
        {
            mesh = loan.Image == image ? loan.Mesh : mesh;
        }

        if (mesh is null)
        {
            mesh = Spare(model) ?? new FigureMesh(model.FarMesh, model.BoneCount);
            _lent.Add((image, model, mesh));
            image.IsFresh = true;
        }

        if (image.IsFresh)
        {
            image.IsFresh = false;
            mesh.Prepare(bones, Matrix4x4.Identity, view, lamp);
            mesh.Upload();
        }

        return mesh;
    }

    private FigureMesh? Spare(FigureModel model)
    {
        for (int i = 0; i < _spare.Count; i++)
        {
            if (_spare[i].Model == model)
            {
                FigureMesh mesh = _spare[i].Mesh;
                _spare.RemoveAt(i);
                return mesh;
            }
        }

        return null;
    }

    private void TakeBack()
    {
        for (int i = _lent.Count - 1; i >= 0; i--)
        {
            if (!_lent[i].Image.IsShown)
            {
                _spare.Add((_lent[i].Model, _lent[i].Mesh));
                _lent.RemoveAt(i);
            }
        }

        while (_spare.Count > MostSpare)
        {
            _spare[0].Mesh.Dispose();
            _spare.RemoveAt(0);
        }
    }
}
