using System.Text;
using System.Text.RegularExpressions;
using Zanra.Engine;

namespace Sideline.ContentBuilder;

/// <summary>
/// Compiles every script to see that it can be, and packs it scrambled. It also writes the list of the modules that the
/// boot script loads, so that a new module is a new file and nothing else.
/// </summary>
internal sealed partial class ScriptProducer : IProducer
{
    private const string Home = "Assets/" + LuaTarget.LuaJITFolder + "/";
    private const string Modules = Home + "Modules/";

    /// <inheritdoc/>
    public bool Takes(string path)
        => path.StartsWith(Home, StringComparison.Ordinal) && path.EndsWith(LuaTarget.DotLua, StringComparison.Ordinal);

    /// <inheritdoc/>
    public IEnumerable<Job> Plan(IReadOnlyList<SourceFile> files) => [new Job("scripts", files, () => Pack(files))];

    private static Production Pack(IReadOnlyList<SourceFile> files)
    {
        Production made = new();
        using LuaMachine machine = new();
        foreach (SourceFile file in files.Append(ListOfModules(files)))
        {
            if (!machine.Stack.TryCompile(file.Bytes, "script"))
            {
                Match error = CompilerMessage().Match(machine.Stack.TextAt(-1) ?? "");
                int line = int.TryParse(error.Groups["line"].Value, out int number) ? number : 1;
                made.Mistakes.Add(new Mistake(file.Path, line, 1, error.Groups["text"].Value));
            }

            machine.Stack.Pop();
            made.Assets.Add(new BundleItem(file.Path + LuaTarget.AfterFix, AssetKinds.Text, Launcher.Inst.LuaEncrypt(file.Bytes)));
        }

        return made;
    }

    private static SourceFile ListOfModules(IReadOnlyList<SourceFile> files)
    {
        IEnumerable<string> names = files
            .Where(file => file.Path.StartsWith(Modules, StringComparison.Ordinal))
            .Select(file => $"\"{file.Path[Home.Length..^LuaTarget.DotLua.Length].Replace('/', '.')}\"");
        return new SourceFile(Home + "ModuleList.lua", Encoding.UTF8.GetBytes($"return {{ {string.Join(", ", names)} }}"), "");
    }

    [GeneratedRegex(@"^(script:(?<line>\d+): )?(?<text>.*)")]
    private static partial Regex CompilerMessage();
}
