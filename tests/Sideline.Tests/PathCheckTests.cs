using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class PathCheckTests
{
    private const string Main = "Assets/ZanraLobby/Res/Prefab/FunctionPanel/GameLoadPreUI/GameMain.prefab";

    [Fact]
    public void A_path_in_the_code_without_a_file_is_a_mistake()
    {
        List<Mistake> found = new PathCheck(CodeText.AllOf(typeof(GameProcess).Assembly))
            .Plan([new SourceFile(Main, [], "")]).Single().Make().Mistakes;
        Assert.DoesNotContain(found, each
            => each.Text.StartsWith($"There is no file \"{Main}", StringComparison.OrdinalIgnoreCase));
        Assert.Contains(found, each => each.File.EndsWith("/GameModeWindowContext.cs", StringComparison.Ordinal)
            && each.Text.Contains("/GameModeWindow.prefab\"", StringComparison.Ordinal));
    }
}
