using Sideline;

/// <summary>Describes a screen or a window that may be opened.</summary>
/// <param name="loadPath">The template of its view.</param>
/// <param name="parents">The objects of the scene that the view may stand under, the best first.</param>
public abstract class Context(string loadPath, string[] parents)
{
    public const string title_suffix = "_TITLE";
    public const string fitter_suffix = "_FITTER";
    public const string content_suffix = "_HELP";

    /// <summary>The template of the view. Contexts with the same one mean the same screen or window.</summary>
    public string LoadPath = loadPath;

    /// <summary>The objects of the scene that the view may stand under, the best first.</summary>
    public string[] paths = parents;

    /// <summary>The one of <see cref="paths"/> that <see cref="root"/> last found.</summary>
    public string path = "";

    /// <summary>
    /// The tab that the player has chosen. A view ends with its scene, and who comes back sees a new one: so what he has
    /// chosen is kept here.
    /// </summary>
    public int Tab;

    /// <summary>What he has picked there, by its number; 0 for the first.</summary>
    public int Picked;

    /// <summary>The title of the help window, not its key.</summary>
    public string str_help_TitleText_key => Localization.Localize(GetType().Name + title_suffix);

    /// <summary>The heading above the help text, not its key.</summary>
    public string str_help_FitterText_key => Localization.Localize(GetType().Name + fitter_suffix);

    /// <summary>The help text, not its key.</summary>
    public string str_help_ContextText_key => Localization.Localize(GetType().Name + content_suffix);

    /// <summary>The name that the view's object gets: its template's, without folder and ending.</summary>
    public string name => Path.GetFileNameWithoutExtension(LoadPath);

    /// <summary>What the view stands under; none in a scene that has no place for it.</summary>
    public SceneObject? root
    {
        get
        {
            foreach (string candidate in paths)
            {
                if (Scene.Find(candidate) is { } found)
                {
                    path = candidate;
                    return found;
                }
            }

            return null;
        }
    }

    /// <summary>
    /// Opens it alone, for whoever wants to look at it. One that has its data from the button that leads to it goes that
    /// way.
    /// </summary>
    internal abstract void Visit();

    /// <summary>Opens the rules window with the help texts that go by this class's name.</summary>
    public void OpenHelp() => KoPOPWINMgr.ShowPOPWin(
        new GameRuleContext(str_help_TitleText_key, str_help_FitterText_key, str_help_ContextText_key));

    /// <summary>
    /// Names a new view and spreads it over its parent. One that cannot stand there is reported and ended.
    /// </summary>
    internal T? Settle<T>(SceneObject? made)
        where T : Component
    {
        SceneObject? parent = root;
        if (made.OrNull()?.Get<T>() is not { } view || parent == null)
        {
            Log.Error(parent == null
                ? $"\"{LoadPath}\" has no place in this scene: it stands under {string.Join(" or ", paths)}."
                : $"\"{LoadPath}\" is no template with a {typeof(T).Name} on its first object.");
            made.OrNull()?.Destroy();
            return null;
        }

        view.Object.Name = name;
        view.Object.MoveUnder(parent);
        view.Transform.Reset();
        PlaceRect.Of(view.Object).Stretch();
        return view;
    }
}
