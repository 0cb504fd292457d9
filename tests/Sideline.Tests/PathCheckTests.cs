using Sideline.ContentBuilder;

namespace Sideline.Tests;

public sealed class PathCheckTests
{
    private const string Main = "Assets/ZanraLobby/Res/Prefab/FunctionPanel/GameLoadPreUI/GameMain.prefab";

    [Fact]
    public void A_path_in_the_code_without_a_file_is_a_mistake()
    {
        List<Mistake> found = new PathCheck(typeof(GameProcess).Assembly)
            .Plan([new SourceFile(Main, [], "")]).Single().Make().Mistakes;
        Assert.DoesNotContain(found, each => each.File.Equals(Main, StringComparison.OrdinalIgnoreCase));
        Assert.Contains(found, each => each.File.EndsWith("/GameModeWindow.prefab", StringComparison.Ordinal)
            && each.Text.StartsWith("The code of GameModeWindowContext", StringComparison.Ordinal));
    }
}
