using System.Text;

namespace Sideline.ContentBuilder;

/// <summary>
/// Makes the controller with which each body shape stands about in the lobby, out of clips that the match has anyway.
/// </summary>
internal sealed class LobbyBodyProducer : IProducer
{
    private static readonly StatePlan[] s_states
        = [new("idle", "dribble"), new("action", "celebrate_flex"), new("stand", "win_stand")];

    public static string PathOf(string shape)
        => $"Assets/ZanraGame/Res/CharacterAnimations/{shape}/{shape}_lobby.controller";

    /// <inheritdoc/>
    public bool Takes(string path) => false;

    /// <inheritdoc/>
    public bool Reads(string path) => path.EndsWith(".body", StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files)
    {
        yield return new Job("lobby-bodies", files, () => Production.Try(made => made.Assets.AddRange(
            files.Select(MoveFolder.NameOf).Select(shape => new BundleItem(
                PathOf(shape),
                AnimatorController.AssetKind,
                Encoding.UTF8.GetBytes(ControllerFormat.Write(
                    new ClipPaths(shape, "{0}", IsEquip: false).Clip, s_states)))))));
    }
}
