namespace Sideline.ContentBuilder;

/// <summary>
/// Where the game looks for a clip of a body shape and for its record. The shape MD lends its clips to everybody who
/// lacks his own, so they lie beside the controller.
/// </summary>
internal sealed record ClipPaths(string Shape, string Move, bool IsEquip)
{
    /// <summary>The kind of the records, which the game itself reads: the path of their clip.</summary>
    public const string RecordKind = "character animation";

    public const string Controller = Root + "MD/MD_controller.controller";

    public const string FilmController = Root + "MD/MD_controller_cinematic.controller";

    public const string PeopleController = Root + "MD/MD_controller_people.controller";

    public const string BaseClips = Root + "MD/MD@{0}.FBX";

    private const string Root = "Assets/ZanraGame/Res/CharacterAnimations/";

    private const string BaseShape = "MD";

    public string ClipName => Shape == BaseShape ? Move : Move + ".anim";

    public string Clip => Shape == BaseShape
        ? string.Format(null, BaseClips, Move)
        : $"{Root}{Shape}/Data/{Room}/{ClipName}.asset";

    public string Record => $"{Root}{Shape}/Assets/{Room}/{(IsEquip ? $"{Shape}@{Move}" : Move)}.asset";

    private string Room => IsEquip ? "Equips" : "Defaults";

    public static string Skeleton(string shape)
        => $"assets/zanrashare/res/charactermodels/{shape.ToLowerInvariant()}/{shape.ToLowerInvariant()}.skeleton";
}
