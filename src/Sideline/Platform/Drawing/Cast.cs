namespace Sideline.Platform;

/// <summary>Keeps a body on the graphics card for every figure that is shown, and lets go of those that left.</summary>
internal sealed class Cast
{
    private readonly Dictionary<Figure, FigureBody> _bodies = [];
    private readonly List<Figure> _gone = [];

    /// <summary>The figures of this frame, ready to be drawn.</summary>
    public List<(Figure Figure, FigureBody Body)> Shown { get; } = [];

    /// <summary>Whether nobody was left out for want of a pose, as a body is until its animator has stepped.</summary>
    public bool IsWhole { get; private set; }

    public void Gather(List<Figure> figures, Viewpoint view, Lamp lamp, Camera? eye = null)
    {
        Shown.Clear();
        IsWhole = true;
        foreach (Figure figure in figures)
        {
            if (eye is null || (eye.Sees(figure) && !FigureCard.Suits(figure, view)))
            {
                Add(figure, view, lamp);
            }
        }

        if (_bodies.Count > figures.Count)
        {
            Forget(figures);
        }
    }

    /// <summary>The body of a figure of this frame; none for one that is not shown.</summary>
    public FigureBody? ShownBodyOf(Figure figure)
    {
        foreach ((Figure shown, FigureBody body) in Shown)
        {
            if (shown == figure)
            {
                return body;
            }
        }

        return null;
    }

    /// <summary>Makes one figure ready to be drawn by itself, and keeps the bodies of the others.</summary>
    public void SingleOut(Figure figure, Viewpoint view, Lamp lamp)
    {
        Shown.Clear();
        Add(figure, view, lamp);
    }

    /// <summary>Lets go of every body.</summary>
    public void Clear()
    {
        Shown.Clear();
        Forget([]);
    }

    private void Add(Figure figure, Viewpoint view, Lamp lamp)
    {
        if (figure.Model is not { } model || figure.Look is not { } look)
        {
            return;
        }

        SolvedPose? pose = figure.Pose;
        if (pose is null && model.BoneCount > (figure.Bones?.Length ?? 1))
        {
            IsWhole = false;
            return;
        }

        pose?.FillSkinMatrices();
        FigureBody body = BodyOf(figure, model, look);
        body.Prepare(pose is null ? figure.Bones ?? Figure.Stiff : pose.SkinMatrices, figure.Matrix, view, lamp);
        Shown.Add((figure, body));
    }

    private FigureBody BodyOf(Figure figure, FigureModel model, FigureLook look)
    {
        if (_bodies.TryGetValue(figure, out FigureBody? body))
        {
            if (body.Model == model && body.Look == look)
            {
                return body;
            }

            body.Dispose();
        }

        return _bodies[figure] = new FigureBody(model, look);
    }

    private void Forget(List<Figure> figures)
    {
        foreach (Figure figure in _bodies.Keys)
        {
            if (!figures.Contains(figure))
            {
                _gone.Add(figure);
            }
        }

        foreach (Figure figure in _gone)
        {
            _bodies.Remove(figure, out FigureBody? body);
            body!.Dispose();
        }

        _gone.Clear();
    }
}
