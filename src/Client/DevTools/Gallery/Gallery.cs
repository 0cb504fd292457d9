/*
 * Builds a scene of figures anew for each choice that the keys or the setting make. OnStart lists
 * the models and moves, turns the setting into indices and calls Show; OnFrame changes those
 * indices or a switch and calls Show again. Show clears what stands there and hands over to one of
 * three views: everybody, strips of one or more moves, or a single move with a MoveSlider. The
 * views frame the camera first and then place figures through Enter, which notes each in _shown so
 * that the next Show can remove it.
 */
using System.Numerics;
using Sideline;

/// <summary>
/// Shows what the content build made of bodies and moves: everybody side by side, or moves as strips of moments. Left
/// and right go through the characters, up and down through the moves, the space key lets them play, and Enter shows
/// one move at a time with a slider. The setting GALLERY chooses where to begin, such as "pico dunk_windmill jumpshot"
/// for two strips above each other; "b" shows everybody's outfit b, and "all jumpshot" or "b jumpshot" everybody in the
/// midst of a move.
/// </summary>
public sealed class Gallery : Component
{
    /// <summary>The setting that tells where to begin.</summary>
    public const string Setting = "GALLERY";

    private const string ModelFolder = "charactermodels/";
    private const int Moments = 10;
    private const float RowHeight = 2.75f;
    private const float SideView = 125;
    private const float RoomForTabs = 0.6f;

    /// <summary>
    /// Keyed by body shape in capitals and filled by ControllerFor on first need. Show leaves it
    /// alone, so a change of view doesn't load the clips again.
    /// </summary>
    private readonly Dictionary<string, AnimatorController> _controllers = [];
    private readonly List<SceneObject> _shown = [];
    private string[] _models = [];
    private string[] _moves = [];
    private AnimatorController? _controller;
    private int _model;
    /// <summary>
    /// An index into _moves, where -1 stands for the view of everybody.
    /// </summary>
    private int _move = -1;
    private string[] _others = [];
    private string _outfit = "";
    /// <summary>
    /// The move in whose middle everybody is frozen; while empty, they run "Move" instead.
    /// </summary>
    private string _midst = "";
    private bool _plays;
    private bool _isSliding;

    /// <summary>How far apart the figures stand.</summary>
    public float Spacing { get; set; } = 1.15f;

    /// <summary>Everything that the content build made.</summary>
    internal static BundleLibrary Library => (BundleLibrary)Sideline.Engine.Current.Assets!;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        _models =
        [
            .. Library.Manifest.Assets
                .Where(path => path.Contains(ModelFolder, StringComparison.Ordinal)
                    && path.EndsWith(".fbx", StringComparison.Ordinal))
                .Order(StringComparer.Ordinal),
        ];
        _controller =
            Library.Load<AnimatorController>("Assets/ZanraGame/Res/CharacterAnimations/MD/MD_controller.controller");
        _moves = _controller is null
            ? []
            : [.. _controller.ClipNames.Where(_controller.Has).Order(StringComparer.Ordinal)];
        // Splitting an empty text still gives one empty word, so wish[0] is there even without the
        // setting.
        string[] wish = (Environment.GetEnvironmentVariable(Setting) ?? "").Split(' ');
        _outfit = wish[0].Length == 1 ? wish[0] : "";
        // An unknown name gives -1, which Max turns into the first model.
        _model = Math.Max(
            0, Array.FindIndex(_models, path => path.EndsWith($"_{wish[0]}.fbx", StringComparison.Ordinal)));
        // After "all" or "b" the second word is a pose for everybody and _move stays -1; after any
        // other first word it names the move to show. An unknown move also gives -1 and so ends at
        // everybody.
        _midst = wish[0] is "all" or "b" ? wish.ElementAtOrDefault(1) ?? "" : "";
        _move = wish.Length > 1 && _midst.Length == 0 ? Array.IndexOf(_moves, wish[1]) : -1;
        _others = wish.Length > 2 ? wish[2..] : [];
        Show();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        int model = (Input.WasPressed(Key.Right) ? 1 : 0) - (Input.WasPressed(Key.Left) ? 1 : 0);
        int move = (Input.WasPressed(Key.Down) ? 1 : 0) - (Input.WasPressed(Key.Up) ? 1 : 0);
        if (Input.WasPressed(Key.Space))
        {
            // Speed and IsPaused are set only while a view is built, so the switch takes effect
            // through a new Show.
            _plays = !_plays;
            Show();
        }
        else if (Input.WasPressed(Key.Enter))
        {
            _isSliding = !_isSliding;
            Show();
        }
        else if (model != 0 || move != 0)
        {
            // Models wrap round: from 0 of 12, left gives (0 - 1 + 12) % 12 = 11. Moves stop at
            // both ends, and the step up from the first one leads to -1, everybody.
            _model = (_model + model + _models.Length) % _models.Length;
            _move = Math.Clamp(_move + move, -1, _moves.Length - 1);
            Show();
        }
    }

    private void Show()
    {
        foreach (SceneObject shown in _shown)
        {
            shown.Destroy();
        }

        _shown.Clear();
        if (_move < 0)
        {
            ShowEverybody();
        }
        else if (_isSliding && _controller!.FindClip(_moves[_move]) is { } clip)
        {
            ShowSlider(clip);
        }
        else
        {
            ShowMove();
        }
    }

    private void ShowEverybody()
    {
        // The words of the file name tell the outfits apart: two words are the plain figure, and a
        // third must equal the outfit that was asked for.
        string[] alike =
        [
            .. _models.Where(path => Path.GetFileNameWithoutExtension(path).Split('_') is var words
                && (_outfit.Length == 0 ? words.Length == 2 : words.Length == 3 && words[2] == _outfit)),
        ];
        // At least 1, so that the division below holds when no model fits. Twenty figures give
        // rows of 14 and (20 + 13) / 14 = 2 rows.
        int rowLength = Math.Clamp(alike.Length, 1, 14);
        int rows = (alike.Length + rowLength - 1) / rowLength;
        Frame(rowLength * Spacing, (rows * RowHeight) + RoomForTabs, -0.15f);
        for (int i = 0; i < alike.Length; i++)
        {
            // Centres each row on x = 0 and stacks the rows upwards; the whole-number division i /
            // rowLength picks the row, so figure 14 begins the second.
            Vector3 place =
                new(((i % rowLength) - ((rowLength - 1) / 2f)) * Spacing, i / rowLength * RowHeight, 0);
            Animator figure = Enter(alike[i], place, 180);
            figure.Speed = _midst.Length == 0 ? 1 : 0;
            // The last argument is a part of the clip, not seconds. The steps of 0.13 keep
            // neighbours out of step with each other.
            figure.Play(_midst.Length == 0 ? "Move" : _midst, 0, _midst.Length == 0 ? i * 0.13f : 0.5f);
        }
    }

    private void ShowMove()
    {
        Log.Info($"{Path.GetFileNameWithoutExtension(_models[_model])}: {_moves[_move]}");
        FrameRows(_others.Length + 1);
        // Row 0 is the lowest, so the chosen move gets the highest number and the others follow
        // below it in the order of the setting.
        ShowStrip(_moves[_move], _others.Length);
        for (int i = 0; i < _others.Length; i++)
        {
            ShowStrip(_others[i], _others.Length - 1 - i);
        }
    }

    private void ShowSlider(AnimationClip clip)
    {
        const float LineHeight = 0.45f;
        Log.Info($"{Path.GetFileNameWithoutExtension(_models[_model])}: {clip.Name}");
        // The highest point of the root among 30 moments from start to end, so that a jump stays
        // within the picture.
        float leap = Enumerable.Range(0, 30).Max(i => clip.RootAt(i / 29f * clip.Length).Position.Y);
        // The room below the ground is for the dots of MoveSlider. Frame may show more width than
        // asked, and the slider needs the real one to match the pointer to a time.
        float width = Frame(clip.Travel.Position.Z + 2.5f, RowHeight + leap + LineHeight, -LineHeight);
        // Turned by 90 degrees, the figure travels across the picture; beginning half the way to
        // the left centres it. A travel of 3 m starts at -1.5.
        Animator player = Enter(_models[_model], new Vector3(-clip.Travel.Position.Z / 2, 0, 0), 90);
        player.RootMotion = false;
        AddBall(player);
        SceneObject slider = new("Slider", Object);
        _shown.Add(slider);
        slider.Add<MoveSlider>(
            line => (line.Player, line.Clip, line.ViewWidth, line.IsPaused) = (player, clip, width, !_plays));
    }

    private static void FrameRows(int rows) => Frame(11.4f, rows * RowHeight, -0.15f);

    /// <summary>
    /// Puts the camera where all of a width and a height fits into the picture, and tells the width that it shows.
    /// </summary>
    private static float Frame(float width, float height, float bottom)
    {
        float shape = Screen.Width / Screen.Height;
        // Widens the view by raising its height: 11.4 m across at 16:9 needs about 6.4 m, more
        // than one row of 2.75.
        height = MathF.Max(height, width / shape);
        if (Camera.Main is { } camera)
        {
            // FieldOfView is in degrees, and half of it in radians is the angle times pi / 360.
            // The camera's height keeps the bottom at the picture's lower edge, so spare room lies
            // above.
            float distance = height / 2 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
            camera.Transform.Position = new Vector3(0, bottom + (height / 2), -distance);
        }

        return height * shape;
    }

    private void ShowStrip(string move, int row)
    {
        for (int i = 0; i < Moments; i++)
        {
            // Spreads ten moments evenly from 0 to 0.999, just short of the clip's end.
            float progress = i / (Moments - 1f) * 0.999f;
            Vector3 place = new((i - ((Moments - 1) / 2f)) * Spacing, row * RowHeight, 0);
            if (_controller!.FindClip(move) is { } clip)
            {
                // Lifts the figure by the root's height at this moment, so a strip shows the arc
                // of a jump while its figures stay evenly spaced.
                place.Y += clip.RootAt(progress * clip.Length).Position.Y;
            }

            Animator moment = Enter(_models[_model], place, SideView);
            moment.Speed = _plays ? 1 : 0;
            moment.Play(move, 0, progress);
            AddBall(moment);
        }
    }

    private static void AddBall(Animator player)
    {
        Figure ball = new SceneObject("Ball", player.Find("Ball_Point")).Add<Figure>();
        ball.Model = Library.Load<FigureModel>("Assets/ZanraGame/Res/Ball/ball.figure");
        ball.Look = Library.Load<FigureLook>("Assets/ZanraGame/Res/Ball/ball.look");
    }

    private Animator Enter(string path, Vector3 place, float yaw)
    {
        Animator animator = Library.Load<Template>(path)!.Copy<Animator>(Object);
        animator.Controller = ControllerFor(path);
        animator.RootMotion = true;
        animator.Watched = "";
        animator.Transform.Position = place;
        animator.Transform.LocalAngles = new Vector3(0, yaw, 0);
        _shown.Add(animator.Object);
        return animator;
    }

    /// <summary>The controller with the clips of the body shape that a model lies under.</summary>
    private AnimatorController ControllerFor(string model)
    {
        // The folder that holds the model names the shape: a model in ".../md/" gets the clips
        // under "MD".
        string shape = Path.GetFileName(Path.GetDirectoryName(model)!).ToUpperInvariant();
        if (!_controllers.TryGetValue(shape, out AnimatorController? found))
        {
            AnimatorOverrideController own = new(shape, _controller!);
            foreach (string clip in _controller!.ClipNames)
            {
                own[clip] = Library.Load<AnimationClip>(
                    $"Assets/ZanraGame/Res/CharacterAnimations/{shape}/Data/Defaults/{clip}.anim.asset");
            }

            found = own;
            _controllers.Add(shape, found);
        }

        return found;
    }
}
